#include "ui/hud/run/FlyingPieces.h"

#include "core/items/ItemManager.h"
#include "engine/scene/Class.h"
#include "ui/shell/sprites/ImageUtil.h"

const Class GameRunCoin::description =
    Class::of<GameRunCoin>("GameRunCoin")
        .field("m_image", &GameRunCoin::m_image)
        .field("m_duration", &GameRunCoin::m_duration);
const Class GameRunCoinEffect::description =
    Class::of<GameRunCoinEffect>("GameRunCoinEffect").field("duration", &GameRunCoinEffect::duration);
const Class GameRunCrit::description =
    Class::of<GameRunCrit>("GameRunCrit").field("m_number", &GameRunCrit::m_number);
const Class GameRunBuff::description =
    Class::of<GameRunBuff>("GameRunBuff")
        .field("m_text", &GameRunBuff::m_text)
        .field("m_fduration", &GameRunBuff::m_fduration);

void GameRunCoin::init(int itemID, Vec3 posStart, Vec3 posFinal, const Callback<>& landed) {
  GameHelper::SetSpriteCustom(*m_image, ItemManager::instance->GetItem(itemID)->spriteName);
  object().setPosition(posStart);
  m_flight = Motion::moveInWorld(object(), posFinal, m_duration).onDone(*this, [landed] { landed(); });
}
