/*
 * Lets coins, sparks, damage and words appear over the HUD and gives each copy back to the pool of
 * its original. A coin flies to the counter; when it lands, sparks follow and the total is read
 * again. Words and critical digits go back after a set time. The overlays for danger and direction
 * are switched on and off here as well.
 */
#include "ui/hud/run/GameRunTipsUI.h"

#include "core/data/GameDataManager.h"
#include "engine/base/Format.h"
#include "engine/scene/Class.h"
#include "ui/hud/pieces/PopUps.h"

const Class GameRunTipsUI::description =
    Class::of<GameRunTipsUI>("GameRunTipsUI")
        .FIELDS(GameRunTipsUI, m_runCoin, m_runCoinEffect, m_crit, m_buff, m_numberFlying, m_transformParent,
                m_textCoins, m_Fcrit, m_offesetCritY, m_objecRed, m_Fdela, m_objectLeft, m_objectRight,
                m_objectEffectGame)
        .operation("invoke_redImage", &GameRunTipsUI::invoke_redImage);

void GameRunTipsUI::onEnabled() {
  // Stands before the early return, so a duel also starts without a red screen left over from
  // before.
  invoke_redImage();
  if (!m_textCoins) return;  // a duel has none
  ShowLeftRightEnemyTips(false, false);
  // Coins and sparks from an earlier fight go back before the total is written.
  ClearCoin();
  ClearCoinEffect();
  countCoins();
}

// --- coins

void GameRunTipsUI::ShowCoin(int itemID, Vec3 pos) {
  GameRunCoin& coin = PopUps::show(*m_runCoin, *m_transformParent);
  // The original stands at the counter, so its position is where the copy flies to.
  coin.init(itemID, PopUps::onHud(pos), m_runCoin->object().position(),
            {*this, [this, flying = Ref(coin)] {
               // The landed coin goes back before the sparks appear. The reference held by the
               // callback tells which copy it is.
               GameHelper::DestroyObject(flying->object(), m_runCoin->object());
               ShowCoinEffect();
             }});
}

void GameRunTipsUI::ShowCoinEffect() {
  GameRunCoinEffect& sparks = PopUps::show(*m_runCoinEffect, *m_transformParent);
  GameHelper::DestroyObject(sparks.object(), m_runCoinEffect->object(), sparks.duration);
  // The total comes from the game data and is not added up here. If three coins are in flight and
  // already counted, the first landing shows all three.
  countCoins();
}

void GameRunTipsUI::countCoins() {
  m_textCoins->setText(toText(GameDataManager::getVali(G_DataType::Coin_Collection)));
}

void GameRunTipsUI::ClearCoin() {
  takeBack(m_runCoin);
}
void GameRunTipsUI::ClearCoinEffect() {
  takeBack(m_runCoinEffect);
}

template <class Piece>
void GameRunTipsUI::takeBack(const Ref<Piece>& original) {
  // Inactive pieces are left out, so what goes back is what can still be seen.
  for (const Ref<Piece>& piece : m_transformParent->getAllBelow<Piece>(Inactive::LeaveOut))
    GameHelper::DestroyObject(piece->object(), original->object());
}

// --- words and numbers

void GameRunTipsUI::ShowNumberFlyingCrit(int showNumber, Vec3 position) {
  GameRunCrit& digits = PopUps::show(*m_crit, *m_transformParent);
  Object& object = digits.object();
  object.setPosition(PopUps::onHud(position));
  // The point on the HUD is set first and read back as a local one, because the offset is in local
  // units. A local y of 100 with an offset of 40 gives 140; the depth becomes 0.
  Vec3 place = object.localPosition();
  object.setLocalPosition({place.x, place.y + m_offesetCritY, 0});
  digits.m_number->init(toText(showNumber));
  // The copy goes back by itself after m_Fcrit seconds.
  GameHelper::DestroyObject(object, m_crit->object(), m_Fcrit);
}

void GameRunTipsUI::ShowBuff(const std::string& info) {
  showWords(m_buff, info);
}

void GameRunTipsUI::ShowNumberFlying(int showNumber, Vec3 position) {
  // A negative number brings its own sign: -5 reads "-5", 5 reads "+5" and 0 reads "+0".
  GameRunBuff& number = showWords(m_numberFlying, fillIn(showNumber < 0 ? "{0}" : "+{0}", showNumber));
  number.object().setPosition(PopUps::onHud(position));
}

GameRunBuff& GameRunTipsUI::showWords(const Ref<GameRunBuff>& original, const std::string& words) const {
  GameRunBuff& copy = PopUps::show(*original, *m_transformParent);
  copy.m_text->setText(words);
  // The return is ordered at once but happens after m_fduration, so the caller can still place the
  // copy.
  GameHelper::DestroyObject(copy.object(), original->object(), copy.m_fduration);
  return copy;
}

// --- overlays

void GameRunTipsUI::ShowRedImage() {
  m_objecRed->setActive(true);
  // A second hit restarts the time; without this the first hit's timer would end the red early.
  cancelCalls("invoke_redImage");
  callLater("invoke_redImage", m_Fdela);
}

void GameRunTipsUI::ShowLeftRightEnemyTips(bool left, bool right) {
  // Both sides are set together, so a call for one side also clears the other.
  m_objectLeft->setActive(left);
  m_objectRight->setActive(right);
}

void GameRunTipsUI::PlayFuzzyCamera(bool isShow) {
  m_objectEffectGame->setActive(isShow);
}
