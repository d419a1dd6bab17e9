#include "src/features/progress/PopupLevelUp.h"

#include <array>

#include "src/app/paths.h"
#include "src/data/LevelUpManager.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/tables/Levels.h"
#include "src/data/tables/Licences.h"
#include "src/data/tables/ShopClasses.h"
#include "src/features/licence/shopClass/UIShopClass.h"
#include "src/features/progress/CLevelUpNewItem.h"
#include "src/ui/FadingPages.h"
#include "src/ui/Screen.h"
#include "src/ui/SpriteNumberFont.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/faces/GuideFace.h"
#include "src/ui/uiutil.h"

namespace {

const Screen levelUpScreen({.state = inFront::levelUp, .hud = Screen::asBefore});

/// If the level brings new licences, shows them with the new furniture, and then the shop's class. Without new
/// licences, the furniture isn't announced, and the class is only shown if the shop has just reached a new one.
void showNewItemsAndClass(int level) {
  const auto showClass = [=] { onStartShopClass(/*hasLevelledUp=*/true, level); };
  const ShopClassManager& classes = *ShopClassManager::getInstance();
  if (!LicenseManager::getInstance()->getListByLevel(level).empty()) CLevelUpNewItem::open(level, showClass);
  else if (classes.getItemByLevel(level) != classes.getItemByLevel(level - 1)) showClass();
}

/// Returns pictures of the clerks and furniture of which the shop can have more at the new level.
std::vector<std::string> picturesOfNewFacilities() {
  // The names of the pictures, in the order of LevelUpManager::LevelLimit.
  constexpr std::array<const char*, LevelUpManager::levelLimitCount> names{
      "NPC", "cut", "shampoo", "perm", "sofa", "nail", "makeUp", "capa", "seller", "massage", "tanning"};
  std::vector<std::string> pictures;
  for (size_t i = 0; i < names.size(); ++i)
    if (LevelUpManager::getInstance()->raisedLimits[i])
      pictures.push_back(std::string("UI_Resources/Image_UI_LevelUp/") + names[i]);
  return pictures;
}

}  // namespace

void PopupLevelUp::open() {
  const auto onClosed = [level = LevelUpManager::getInstance()->newLevel] { showNewItemsAndClass(level); };
  Screen::showPopup(new PopupLevelUp("샵에 더 많이\n배치할 수 있어요", ZupSoundManager::reward, onClosed),
                    screenState);
}

PopupLevelUp::PopupLevelUp(const std::string& facilitiesText, int sound, const OnClosed& onClosed)
    : PrizePopup(onClosed) {
  playEffect(sound);
  const auto pictures = picturesOfNewFacilities();
  load(pictures.empty() ? "UI_Resources/pop1-1.xml" : "UI_Resources/pop1.xml");
  const int level = LevelUpManager::getInstance()->newLevel;
  celebrate("Particles/Confetti");
  showLevel(level);
  showGuide(level);
  if (!pictures.empty()) showNewFacilities(facilitiesText, pictures);
}

void PopupLevelUp::showLevel(int level) {
  constexpr Point middleOfMedal{90, 68};
  auto* digits = new SpriteNumberFont(level, SpriteNumberFont::newLevel, 0, SpriteNumberFont::centred);
  constexpr float digitHeight = 59;
  digits->setPosition({0, -digitHeight / 2});
  addWithStampEffect(digits, getPositionControl("sp_level") + middleOfMedal);
}

void PopupLevelUp::showGuide(int level) {
  const Point guideCorner = getPositionControl("sp_guide"), balloonCorner = getPositionControl("sp_balloon");
  addChild(new GuideFace(guideCorner + Point{62.5f, 109}, guideCorner + Point{57.5f, 88}), 1);
  const LevelUpMentData* speech = LevelUpMentManager::getInstance()->getItemByID(level);
  if (!speech) return;
  constexpr Color rosy{200, 40, 110};
  constexpr float textWidth = 345;
  uiutil::fitText(addText(speech->firstLine, 14, rosy, balloonCorner + Point{185, 30}), textWidth);
  uiutil::fitText(addText(speech->secondLine, 11, textColors::brown, balloonCorner + Point{185, 13}), textWidth);
}

void PopupLevelUp::showNewFacilities(const std::string& caption, const std::vector<std::string>& pictures) {
  const Point stripCorner = getPositionControl("sub_pop");
  constexpr float captionWidth = 116, pictureSpacing = 56;
  auto* lines = new Label(caption, fontFile, 12, {captionWidth, 0}, Label::Align::left, {255, 255, 255});
  lines->setAnchor({0, 0.5f});
  lines->setPosition(stripCorner + Point{18, 27});
  addChild(lines, zAboveScript);
  const auto createPicture = [pictures](int index) {
    return new cZupSprite(ZupUtility::initTexture(pictures[index], ""));
  };
  auto* pages = new FadingPages(static_cast<int>(pictures.size()), pictureSpacing, createPicture);
  pages->setPosition(stripCorner + Point{252, 27});
  addChild(pages, zAboveScript);
}
