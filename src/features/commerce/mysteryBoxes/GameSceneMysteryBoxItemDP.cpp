#include "src/features/commerce/mysteryBoxes/GameSceneMysteryBoxItemDP.h"

#include <array>
#include <map>

#include "engine/Actions.h"
#include "src/app/Text.h"
#include "src/app/ZupUtility.h"
#include "src/data/tables/Furnitures.h"
#include "src/features/commerce/mysteryBoxes/boxShops.h"
#include "src/ui/CDownloadObjIcon.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/uiutil.h"

namespace {

enum Mark { rare = 1, unique = 2 };
constexpr int zAbovePicture = 2, zAboveAll = 3;
constexpr Point picturePosition{45, 52};

/// Returns the picture of a licence, a piece of furniture or clothes. It is downloaded from the resource server.
CDownloadObjIcon* createIcon(int shop, const BoxItemsData& item, bool isDim) {
  constexpr Color bright{}, dim{110, 90, 130};
  constexpr std::array folders{"Icon_License", "Icon_Furniture", "CharacItem"};
  CDownloadObjIcon::Picture picture{.folder = std::string("/UI_Resources/") + folders[shop],
                                    .file = (shop == boxShops::licences ? "Icon_" : "") + item.Image + ".png",
                                    .position = picturePosition,
                                    .scale = 0.8f,
                                    .color = isDim ? dim : bright};
  const FurnitureData* piece =
      shop == boxShops::furniture ? FurnituresManager::getInstance()->getItemByID(item.Type1) : nullptr;
  if (piece && piece->frame > 1) {
    picture.frameCount = piece->frame;
    picture.frameMilliseconds = piece->FrameTime;
  }
  return new CDownloadObjIcon(picture);
}

}  // namespace

GameSceneMysteryBoxItemDP::GameSceneMysteryBoxItemDP(int shop, const BoxItemsData& item, bool isOwned)
    : shop_(shop), item_(item), isOwned_(isOwned) {
  setScale(1);  // the screen around it is already scaled
  setSize({90, 120});
}

void GameSceneMysteryBoxItemDP::createControl(const SpriteResource& element) {
  const std::string& id = element.id;
  // `Reward1` is -1 for things without a bonus. They have no info button.
  if (id == boxShops::elementIds[shop_]) createSprite(id);
  else if (id == "sp_rare" && item_.Mark == rare) createSprite(id, zAbovePicture);
  else if (id == "sp_unique" && item_.Mark == unique) createSprite(id, zAbovePicture);
  else if (id == "btn_mark" && item_.Reward1 >= 0) infoButton_ = createSprite(id, zAbovePicture);
  else if (id == "sp_bubble") bubble_ = createSprite(id, zAboveAll);
}

void GameSceneMysteryBoxItemDP::loadSprite() {
  load("UI_Resources/mysterybox_list_thumbnail.xml");
  uiutil::fitText(addText(item_.ItemName, 10, {255, 255, 255}, {picturePosition.x, 106}), 76);
  addPrizePicture();
  if (isOwned_) addText("보유 중", 12, {255, 255, 255}, picturePosition);
  if (bubble_) fillBubble();
}

void GameSceneMysteryBoxItemDP::addPrizePicture() {
  static const std::map<std::string, const char*> builtInIcons{
      {"exp", "xp_new-hd"}, {"gold", "gold_new-hd"}, {"cash", "cash_m_new"}, {"material", "small_material-hd"}};
  if (const auto icon = builtInIcons.find(item_.Image); icon != builtInIcons.end())
    uiutil::addPicture(*this, icon->second, "UI_Resources/", picturePosition, 1);
  else addChild(createIcon(shop_, item_, isOwned_), 1);
}

void GameSceneMysteryBoxItemDP::fillBubble() {
  // When the player gets the bonus: for each treatment, when the furniture is placed, or when the clothes are worn.
  constexpr std::array bonusOccasions{"1회 시술시", "배치시", "착용시"};
  const bool isLicence = shop_ == boxShops::licences;
  const int bonus = isLicence ? item_.Reward1 / 10 : item_.Reward1;  // for licences the table has ten times the value
  uiutil::addText(*bubble_, bonusOccasions[shop_], 9, textColors::caption, {40, 31});
  uiutil::addPicture(*bubble_, isLicence ? "xp_m-hd" : "Image_UI_Mysterybox/mysterybox_shopdecoicon-hd",
                     "UI_Resources/", {24, 16});
  uiutil::addText(*bubble_, MakeStr("+ %d", bonus), 10, textColors::caption, {36, 16}, {0, 0.5f});
  bubble_->setVisible(false);
}

void GameSceneMysteryBoxItemDP::setBtnInfoVisible(bool visible) {
  if (infoButton_) infoButton_->setVisible(visible);
}

void GameSceneMysteryBoxItemDP::showBubble() {
  constexpr float visibleSeconds = 2;
  bubble_->setVisible(true);
  bubble_->run(actions::sequence(
      {actions::delay(visibleSeconds), actions::call([](Node& bubble) { bubble.setVisible(false); })}));
}

bool GameSceneMysteryBoxItemDP::touchEndedWithLocation(Point point) {
  if (!infoButton_ || !bubble_ || !infoButton_->isVisibleWithParents() ||
      !ZupUtility::PtInRectToSpace(infoButton_, point))
    return false;
  const bool wasShown = bubble_->isVisible();
  bubble_->stopActions();
  bubble_->setVisible(false);
  if (!wasShown) showBubble();
  return true;
}
