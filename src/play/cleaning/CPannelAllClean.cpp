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
  playEffect(ZupSoundManager::newLevelOrAward);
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
    light->run(actions::repeat(uiutil::createSwingAnimation(), 2));
  if (Sprite* label = show("label_clean", folder, middle))
    if (Particles* stars = ZupUtility::particleWithFile("Particles/AllClean")) {
      stars->setPosition({label->size().width / 2, label->size().height / 2});
      label->addChild(stars, 10);
    }

  // The bonus always drops at the same point of the window, wherever the player has scrolled the map.
  constexpr Point dropPosition{220, 100};
  const Node* map = PlayStage::mapLayer();
  const Point mapPosition = map ? map->fromWindow(dropPosition) : dropPosition;
  const ZupRuleData& rules = *ZupRuleData::sharedData();
  const auto [gold, experience] =
      dropCleaningBonus(rules.allCleanBonus_chance, rules.allCleanBonus_bonus, mapPosition);
  if (gold > 0 || experience > 0) {
    show("bonus_back", folder, {240, 121});
    show("bonus", "UI_Resources/", {156, 120});
  }
  if (gold > 0) showAmount("gold_s", SpriteNumberFont::gold, gold, 209);
  if (experience > 0) showAmount("xp_s", SpriteNumberFont::experience, experience, 295);

  constexpr float secondsShown = 1.4f;
  run(actions::sequence({actions::delay(secondsShown), actions::call({this, &CPannelAllClean::BackToGamePlay})}));
}

void CPannelAllClean::showAmount(const char* icon, SpriteNumberFont::eNUMBER_FONT font, int amount, float x) {
  constexpr float y = 121;
  constexpr Point digitsOffset{14, -7};
  if (Sprite* iconSprite = ZupUtility::makeZupSprite(icon, "UI_Resources/", {x, y}, {0.5f, 0.5f}))
    addChild(iconSprite);
  auto* digits = new SpriteNumberFont(amount, font, 0, SpriteNumberFont::leftAligned);
  digits->setPosition(Point{x, y} + digitsOffset);
  addChild(digits);
}

void CPannelAllClean::BackToGamePlay() { popups::close(this); }
