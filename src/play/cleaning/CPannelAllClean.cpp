#include "src/play/cleaning/CPannelAllClean.h"

#include "engine/Actions.h"
#include "engine/Director.h"
#include "engine/Particles.h"
#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"
#include "src/data/ZupRuleData.h"
#include "src/data/ZupSoundManager.h"
#include "src/play/cleaning/cleaningBonus.h"
#include "src/ui/PlayStage.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/messages/popups.h"
#include "src/ui/uiutil.h"

namespace {

constexpr char folder[] = "UI_Resources/Image_UI_Clean/";

}  // namespace

void CPannelAllClean::open() {
  constexpr int fanfare = 44;
  playEffect(fanfare);
  auto* award = new CPannelAllClean;
  popups::open(award, /*state=*/inFront::cleanUpAward, stageOrder::cleaning, /*tag=*/inFront::cleanUpAward);
  award->initIcons();  // also gives the player the bonus
}

void CPannelAllClean::initIcons() {
  const Size windowSize = director::windowSize();
  const Point middle{windowSize.width / 2, windowSize.height / 2};
  const auto show = [this](const char* name, const char* pictureFolder, Point spritePosition) {
    Sprite* sprite = ZupUtility::makeZupSprite(name, pictureFolder, spritePosition, {0.5f, 0.5f});
    if (sprite) addChild(sprite);
    return sprite;
  };
  if (Sprite* light = show("allclean_light", folder, middle))
    light->run(actions::repeat(uiutil::createShineAnimation(), 2));
  if (Sprite* label = show("label_clean", folder, middle))
    if (Particles* stars = ZupUtility::particleWithFile("Particles/AllClean")) {
      stars->setPosition({label->size().width / 2, label->size().height / 2});
      label->addChild(stars, 10);
    }

  // The bonus drops at a fixed point of the window, wherever the map is.
  const Node* map = PlayStage::mapLayer();
  const Point mapPosition = map ? map->fromWindow({220, 100}) : Point{220, 100};
  const ZupRuleData& rules = *ZupRuleData::sharedData();
  const auto [gold, experience] =
      dropCleaningBonus(rules.allCleanBonus_chance, rules.allCleanBonus_bonus, mapPosition);
  if (gold > 0 || experience > 0) {
    show("bonus_back", folder, {240, 121});
    show("bonus", "UI_Resources/", {156, 120});
  }
  if (gold > 0) showAmount("gold_s", SpriteNumberFont::gold, gold, 209);
  if (experience > 0) showAmount("xp_s", SpriteNumberFont::experience, experience, 295);

  constexpr float seconds = 1.4f;
  run(actions::sequence({actions::delay(seconds), actions::call({this, &CPannelAllClean::BackToGamePlay})}));
}

void CPannelAllClean::showAmount(const char* icon, SpriteNumberFont::eNUMBER_FONT font, int amount, float x) {
  constexpr float y = 121;
  constexpr Point toDigits{14, -7};
  if (Sprite* sign = ZupUtility::makeZupSprite(icon, "UI_Resources/", {x, y}, {0.5f, 0.5f})) addChild(sign);
  auto* digits = new SpriteNumberFont(amount, font, 0, SpriteNumberFont::leftAligned);
  digits->setPosition(Point{x, y} + toDigits);
  addChild(digits);
}

void CPannelAllClean::BackToGamePlay() { popups::close(this); }
