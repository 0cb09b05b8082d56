// Lets play scripts ask the player something and read the answer:
//
//   ask "提 示" "确定放弃吗？" "确 定" "取 消"      an empty text leaves its part out; a fifth word is a picture
//   expect answer = 0
#include "engine/base/Global.h"
#include "engine/play/PlayWords.h"
#include "ui/shell/dialogs/NoticeUI.h"
#include "ui/shell/dialogs/UIUniversalView.h"

namespace {

Global<int> answer{-1};  // the last one

void ask(PlayLine& line) {
  UIUniversalView::Question question;
  question.tile = line.word();
  question.info = line.word();
  question.ok = line.word();
  question.cancel = line.word();
  if (!line.isAtEnd()) question.spriteName = line.word();
  question.callback = Callback<int>([](int given) {
    *answer = given;
    UIUniversalView::Hide();
  });
  UIUniversalView::Show(question);
}

const PlayCommand askCommand("ask", ask);
const PlayCommand noticeCommand("show notice", [](PlayLine& line) { NoticeUI::Show(line.word(), {}); });
const PlayValue answerValue("answer", [](PlayLine&) { return [] { return double(*answer); }; });

}  // namespace
