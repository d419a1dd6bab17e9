#include "src/play/effects/Effect.h"

#include "engine/Actions.h"
#include "src/app/ZupUtility.h"
#include "src/play/effects/RewardRow.h"
#include "src/ui/cZupSprite.h"

Effect* Effect::number(Reward reward, int amount, Point at) {
  const RewardRow& row = RewardRow::of(reward);
  const RewardRow::RisingNumber& look = *row.number;
  auto* effect = new Effect;
  effect->setPosition(at);
  effect->add(RewardRow::pictureOf(reward, amount), {}, 1);
  const bool isLess = amount < 0;
  effect->add(ZupUtility::initTexture(isLess ? look.minus : look.plus), look.sign, look.scale);
  float x = look.firstDigit;
  for (const char digit : std::to_string(amount).substr(isLess ? 1 : 0)) {
    std::string picture = look.digits;
    picture.replace(picture.find("%c"), 2, 1, digit);
    effect->add(ZupUtility::initTexture(picture), {x, 0}, look.scale)->setAnchor({0, 0.5f});
    x += look.digitWidth;
  }
  effect->rise(row.numberSeconds);
  return effect;
}

Effect* Effect::tipBonus(Point at) {
  auto* effect = new Effect;
  effect->setPosition(at);
  effect->add(ZupUtility::initTexture("UI_Resources/tipbonus"), {}, 1.5f);
  effect->rise(2);
  return effect;
}

Effect* Effect::visitHeartMent(Point at) {
  auto* effect = new Effect;
  effect->setPosition(at);
  effect->add(ZupUtility::initTexture("UI_social/Images/friend_bonus-hd"), {}, 1);
  effect->fade(2, 1);
  return effect;
}

Sprite* Effect::add(Texture* picture, Point at, float scale) {
  auto* sprite = new cZupSprite(picture);
  sprite->setPosition(at);
  sprite->setScale(scale);
  addChild(sprite);
  return sprite;
}

void Effect::rise(float seconds) {
  run(actions::moveBy(seconds, {0, 50}));
  fade(seconds, seconds / 20);
}

void Effect::fade(float after, float seconds) {
  for (const auto& part : children())
    part->run(actions::sequence({actions::delay(after), actions::fadeOut(seconds)}));
  run(actions::sequence({actions::delay(after + seconds), actions::removeNode()}));
}
