#include "src/play/hud/UIMain.h"

#include "engine/Actions.h"
#include "src/app/ZupUtility.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/Boxes.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/platform/resources.h"
#include "src/play/callIfOpen.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/play/hud/HudFriends.h"
#include "src/play/hud/hudMenus.h"
#include "src/ui/Screen.h"
#include "src/ui/UIScript.h"
#include "src/ui/cZupIcon.h"
#include "src/ui/uiutil.h"

namespace {

// The numbers by which the tutorial knows these buttons
constexpr int mysteryBoxButton = 7, friendListButton = 8;

bool isLockedByTutorial(int menu) { return QuestBook::getInstance()->HoldSubMenuForTutorial(menu, 0); }

void closeFriendList() {
  if (PlayState::current().isFriendListOpen)
    callIfOpen(&HudFriends::BackToGameFromFriendList, /*returnsToShop=*/true);
}

Sprite* addPopOver(Node& part, Point position) {
  constexpr int zOverNumbers = 2;
  Sprite* popOver = uiutil::addPicture(part, "pop_over", "UI_Resources/", position, zOverNumbers);
  popOver->setVisible(false);
  return popOver;
}

void togglePopOver(Sprite& popOver) {
  constexpr float secondsShown = 2;
  playEffect(ZupSoundManager::click);
  popOver.stopActions();
  popOver.setVisible(!popOver.isVisible());
  popOver.run(
      actions::sequence({actions::delay(secondsShown), actions::call([](Node& node) { node.setVisible(false); })}));
}

}  // namespace

/// An element of the layout script. A `picture` ignores taps. A `bar` accepts taps, so that they don't reach the shop
/// behind it, and calls `onTapped` if there is one. A `growingButton` does the same, and grows while it is pressed.
struct UIMain::Element {
  enum Kind { picture, bar, growingButton };

  const char* id;
  HudParts::Part part;
  Kind kind = picture;
  void (UIMain::*onTapped)() = nullptr;
  const char* parent = nullptr;  // the id of the element that contains this one; null if it belongs to the part
  int minTouchSize = 30;         // the smallest width and height of the area that can be tapped, in points
  int extraTouchWidth = 0;       // added to `minTouchSize` for the width
};

// The order in which buttons are checked for taps, and in which the elements of one part are drawn
const UIMain::Element UIMain::elements[] = {
    {"btn_notice", HudParts::noticeButton, Element::growingButton, &UIMain::onBtnNotice},
    {"btn_event", HudParts::eventButton, Element::growingButton, &UIMain::onBtnWebEvent},
    {"btn_menu", HudParts::menuButtons, Element::growingButton, &UIMain::onBtnMenu},
    {"btn_friend", HudParts::menuButtons, Element::growingButton, &UIMain::onBtnFriend},
    {"bubble_bbs", HudParts::guestBookNews, Element::growingButton, &UIMain::onBtnGuestBook},
    {"bubble_friend", HudParts::friendNews, Element::growingButton, &UIMain::onBtnFriendNews},
    {"btn_mystery", HudParts::mysteryButton, Element::growingButton, &UIMain::onBtnMysteryBox},
    {"top_back", HudParts::topBar, Element::bar},
    {"mainLevel", HudParts::topBar},
    {"top_back_r", HudParts::topBar, Element::bar},
    {"gauge_bg_exp", HudParts::topBar, Element::bar, &UIMain::onBtnExperience},
    {"gauge_exp", HudParts::topBar},
    {"bg_gold", HudParts::topBar, Element::bar, &UIMain::onBtnGold, "top_back_r", 20},
    {"bg_cash", HudParts::topBar, Element::bar, &UIMain::onBtnCash, "top_back_r", 20},
    {"btn_addgold", HudParts::topBar},
    {"icon_cash", HudParts::topBar},
    {"btn_addcash", HudParts::topBar},
    {"gauge_bg_mtrl", HudParts::topBar},
    {"gauge_mtrl", HudParts::topBar},
    {"icon_mtrl", HudParts::topBar},
    {"popularity", HudParts::topBar, Element::bar, &UIMain::onBtnPopularity, nullptr, 20, 80},
};

UIMain::UIMain(const HudParts& parts, HudButtons& buttons) {
  for (const Element& element : elements) addElement(element, parts, buttons);
  addFirstPurchaseButton(parts[HudParts::firstPurchaseButton], buttons);
  addSpecialClerksButton(parts[HudParts::specialClerksButton], buttons);
  experiencePopOver_ = addPopOver(parts[HudParts::topBar], {115, 278});
  popularityPopOver_ = addPopOver(parts[HudParts::topBar], {94, 234});
}

UIMain::~UIMain() { ZupUtility::removeDownloadCallBack(this); }

void UIMain::addElement(const Element& element, const HudParts& parts, HudButtons& buttons) {
  const UIContiner* script = UIScriptMgr::get("UI_Resources/main.xml");
  const SpriteResource* resource = script ? script->find(element.id) : nullptr;
  Node* parent = element.parent ? findElement(element.parent) : &parts[element.part];
  if (!resource || !parent) return;

  Sprite* sprite = nullptr;
  if (element.kind == Element::picture) {
    sprite = uiutil::SpriteZupWithResource(resource);
  } else {
    cUIButton* button = element.kind == Element::growingButton
                            ? uiutil::createSpriteButtonAction(resource, "", 10, {})
                            : uiutil::createSpriteButton(resource, "", 10, {});
    button->setCenterAnchorPoint();
    button->setMinTouchSize(element.minTouchSize);
    button->setMinTouchSizeWH(element.extraTouchWidth, 0);
    button->setCallback({this, element.onTapped});
    if (element.onTapped) buttons.add(button);
    sprite = button;
  }
  if (!sprite) return;
  parent->addChild(sprite);
  sprites_[element.id] = sprite;
}

Sprite* UIMain::findElement(const std::string& id) const {
  const auto sprite = sprites_.find(id);
  return sprite == sprites_.end() ? nullptr : sprite->second.get();
}

void UIMain::addFirstPurchaseButton(Node& part, HudButtons& buttons) {
  constexpr char folder[] = "UI_Resources/Image_UI_CashGold/";
  constexpr int frameColumns = 5, frameRows = 5;
  constexpr float secondsPerFrame = 0.1f;
  auto* button = new cUIButton(folder + std::string("back_buyfirst"));
  button->setPosition({356, 280});
  button->setCallback({this, &UIMain::onBtnFirstBuy});
  Sprite* icon = createAnimatedSprite(
      frames::split(ZupUtility::initTexture("icon_buyfirst", folder), frameColumns, frameRows), secondsPerFrame);
  icon->setPosition({12, 28});
  button->addChild(icon);
  part.addChild(button);
  buttons.add(button);
}

void UIMain::addSpecialClerksButton(Node& part, HudButtons& buttons) {
  auto* button = new cUIButton("UI_Resources/Image_UI_main/special_icon-hd");
  button->setPosition({452, 210});
  button->setCallback({this, &UIMain::onBtnEmployee});
  part.addChild(button);
  buttons.add(button);
}

void UIMain::DownloadMysteryBoxIcon() {
  const BoxListData* box = BoxListDataManager::getInstance()->getBoxIconString();
  if (box && ZupUtility::isExistResourceFile("/Mysterybox", box->Simg + ".png",
                                             {this, &UIMain::finishDownloadMysteryBoxIcon}))
    finishDownloadMysteryBoxIcon();
}

void UIMain::finishDownloadMysteryBoxIcon() {
  const BoxListData* box = BoxListDataManager::getInstance()->getBoxIconString();
  Sprite* button = findElement("btn_mystery");
  if (!box || !button) return;
  Texture* picture = textures::load(ZupUtility::getResourceFilePath("/Mysterybox", box->Simg + ".png"));
  if (picture) button->setTexture(picture);
}

void UIMain::onBtnNotice() { Screen::open(inFront::notices); }

void UIMain::onBtnWebEvent() { platform().openCustomUrl(player().getEventLink()); }

void UIMain::onBtnMenu() {
  playEffect(ZupSoundManager::openedOrClosed);
  callIfOpen(&GameSceneUI::openMenu, PlayState::mainMenu);
}

void UIMain::onBtnFriend() {
  if (!isLockedByTutorial(friendListButton)) callIfOpen(&HudFriends::onBtnFriend);
}

void UIMain::onBtnFriendNews() {
  if (!isLockedByTutorial(friendListButton)) callIfOpen(&HudFriends::showFriendRequests);
}

void UIMain::onBtnGuestBook() { Screen::open(inFront::guestBook); }

void UIMain::onBtnMysteryBox() {
  if (!isLockedByTutorial(mysteryBoxButton)) Screen::open(inFront::mysteryShop);
}

void UIMain::onBtnFirstBuy() { Screen::open(inFront::firstPurchase); }

void UIMain::onBtnEmployee() {
  constexpr int specialClerksTab = 1;
  Screen::open(inFront::staff, {specialClerksTab});
}

void UIMain::onBtnExperience() { togglePopOver(*experiencePopOver_); }

void UIMain::onBtnPopularity() {
  closeFriendList();
  togglePopOver(*popularityPopOver_);
}

void UIMain::onBtnGold() {
  constexpr int goldTab = 1;
  closeFriendList();
  Screen::open(inFront::cashShop, {goldTab});
}

void UIMain::onBtnCash() {
  closeFriendList();
  hudMenus::openCashShop();
}
