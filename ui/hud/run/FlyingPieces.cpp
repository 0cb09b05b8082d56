/*
 * Registers the flying pieces and starts the flight of a picked-up coin. The HUD's tips make the
 * copies and decide when they go back; the coin merely reports through its callback that it has
 * landed.
 */
#include "ui/hud/run/FlyingPieces.h"

#include "core/items/ItemManager.h"
#include "engine/scene/Class.h"
#include "ui/shell/sprites/ImageUtil.h"

const Class GameRunCoin::description =
    Class::of<GameRunCoin>("GameRunCoin").FIELDS(GameRunCoin, m_image, m_duration);
const Class GameRunCoinEffect::description =
    Class::of<GameRunCoinEffect>("GameRunCoinEffect").field("duration", &GameRunCoinEffect::duration);
const Class GameRunCrit::description =
    Class::of<GameRunCrit>("GameRunCrit").field("m_number", &GameRunCrit::m_number);
const Class GameRunBuff::description =
    Class::of<GameRunBuff>("GameRunBuff").FIELDS(GameRunBuff, m_text, m_fduration);

void GameRunCoin::init(int itemID, Vec3 posStart, Vec3 posFinal, const Callback<>& landed) {
  GameHelper::SetSpriteCustom(*m_image, ItemManager::instance->GetItem(itemID)->spriteName);
  object().setPosition(posStart);
  // The callback is captured by value, since the caller's may be gone when the flight ends. The
  // motion is kept so that onDisabled can stop it when the coin is taken back early.
  m_flight = Motion::moveInWorld(object(), posFinal, m_duration).onDone(*this, [landed] { landed(); });
}
