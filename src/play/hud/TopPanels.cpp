#include "src/play/hud/TopPanels.h"

#include <array>

#include "engine/Actions.h"
#include "src/app/Text.h"
#include "src/app/ZupUtility.h"
#include "src/data/ZupGameData.h"
#include "src/data/cFriendManager.h"
#include "src/data/tables/ShopClasses.h"
#include "src/play/Prompts.h"
#include "src/play/callIfOpen.h"
#include "src/ui/Screen.h"
#include "src/ui/shopClassPictures.h"
#include "src/ui/uiutil.h"

namespace {

constexpr const char* classFolder = shopClassPictures::folder;
constexpr char hintFolder[] = "UI_Resources/Image_UI_popup/";
constexpr Color white{255, 255, 255}, sand{237, 218, 145};
constexpr Point bottomCentreAnchor{0.5f, 0};  // texts are centred above their position

bool isOwnShopInFront() {
  const PlayState& playState = PlayState::current();
  return playState.screenInFront == inFront::shop && !playState.isFurnishingShop && !playState.isVisitingFriend;
}

Sprite* addIcon(Node& panel, const std::string& picture, const std::string& folder, Point position) {
  Sprite* icon = uiutil::addPicture(panel, picture, folder, position);
  icon->setAnchor({0, 0});
  return icon;
}

}  // namespace

TopPanels::TopPanels(HudButtons& buttons)
    : staffHintPanel_(new TopPanel(hintFolder + std::string("PI_bg"), 27)),
      visitorsPanel_(new TopPanel(classFolder + std::string("shopclass_trigger_1-hd"), 30)),
      shopClassPanel_(new TopPanel(classFolder + std::string("shopclass_trigger_1-hd"), 30)),
      shopClassButton_(new cUIButton(classFolder + std::string("shopclass_trigger_2-hd"))) {
  addIcon(*staffHintPanel_, "npc_npc", hintFolder, {5, 6});
  staffHintText_ = uiutil::addText(*staffHintPanel_, "", 9, white, {86, 10}, bottomCentreAnchor);
  auto* close = new cUIButton(hintFolder + std::string("PI_x"));
  close->setPosition({163, 15});
  close->setCallback({this, &TopPanels::onBtnPlayInfoClose});

  addIcon(*visitorsPanel_, "Visitors_icon-hd", classFolder, {7, 9});
  visitorCount_ = uiutil::addText(*visitorsPanel_, "", 9, sand, {68, 12}, bottomCentreAnchor);

  classIcon_ = addIcon(*shopClassPanel_, shopClassPictures::badge(1), classFolder, {7, 9});
  classIcon_->setScale(0.5f);
  addIcon(*shopClassPanel_, "shopclass_trigger_infomark-hd", classFolder, {90, 10});
  className_ = uiutil::addText(*shopClassPanel_, "", 9, sand, {60, 12}, bottomCentreAnchor);
  shopClassPanel_->setCallback({this, &TopPanels::onBtnShopClassOpen});

  shopClassButton_->setCallback({this, &TopPanels::onBtnShopClassInfoOpen});
  shopClassButton_->setMinTouchSizeWH(30, 20);
  setShopClassButtonVisible(false);

  for (Node* part : std::initializer_list<Node*>{shopClassButton_, shopClassPanel_, visitorsPanel_, staffHintPanel_})
    addChild(part);
  staffHintPanel_->addChild(close);
  for (cUIButton* button : {close, shopClassButton_.get(), static_cast<cUIButton*>(shopClassPanel_.get())})
    buttons.add(button);
}

void TopPanels::showStaffHint(int service) {
  constexpr std::array hints{"헤어 점원을 고용하세요", "메이크업 점원을 고용하세요", "네일아트 점원을 고용하세요"};
  const size_t row = static_cast<size_t>(service - 1);
  if (row >= hints.size() || visitorsPanel_->isDown() || shopClassPanel_->isDown()) return;
  staffHintText_->setText(hints[row]);
  staffHintPanel_->comeDown();
  PlayState::current().isStaffHintShown = true;
}

void TopPanels::hideStaffHint() {
  staffHintPanel_->goUp();
  PlayState::current().isStaffHintShown = false;
}

void TopPanels::onBtnPlayInfoClose() {
  hideStaffHint();
  // Starts the timer again, so that the next recommendation doesn't follow at once.
  callIfOpen(&Prompts::unschedulePlayerInfo);
  callIfOpen(&Prompts::schedulePlayerInfo);
}

void TopPanels::showVisitors() {
  constexpr float secondsShown = 6;
  setShopClassButtonVisible(false);
  shopClassPanel_->goUp();
  visitorCount_->setText("오늘 방문자:" + IntToStr(cFriendManager::GetInstance()->m_nTodayVisitor) + "명");
  visitorsPanel_->comeDownFor(secondsShown, {this, &TopPanels::onVisitorsHidden});
  // The hints about missing clerks stopped when the player left the last shop. They wait until the panels are gone.
  callIfOpen(&Prompts::schedulePlayerInfo);
}

void TopPanels::onVisitorsHidden() {
  if (PlayState::current().isStaffHintShown || !isOwnShopInFront()) showShopClassButton();
  else showShopClass();
}

void TopPanels::showShopClass() {
  constexpr float secondsShown = 3;
  const ShopClassData* row = ShopClassManager::getInstance()->getItemByLevel(player().getM_level());
  if (!row) return;
  classIcon_->setTexture(ZupUtility::initTexture(shopClassPictures::badge(/*classNumber=*/row->step), classFolder));
  constexpr float maxNameWidth = 56;
  className_->setText(row->stepname);
  uiutil::fitText(className_, maxNameWidth);
  setShopClassButtonVisible(false);
  visitorsPanel_->goUp();
  shopClassPanel_->comeDownFor(secondsShown, {this, &TopPanels::showShopClassButton});
}

void TopPanels::showShopClassButton() { setShopClassButtonVisible(true); }

void TopPanels::setShopClassButtonVisible(bool isShown) {
  constexpr Point beyondEdge{240, 335}, atEdge{240, 315};
  constexpr float seconds = 0.35f;
  shopClassButton_->stopActions();
  shopClassButton_->setVisible(isShown);
  shopClassButton_->setPosition(beyondEdge);
  if (isShown) shopClassButton_->run(actions::moveTo(seconds, atEdge));
}

void TopPanels::onBtnShopClassOpen() { Screen::open(inFront::shopClasses); }

void TopPanels::onBtnShopClassInfoOpen() {
  if (!PlayState::current().isStaffHintShown && isOwnShopInFront()) showShopClass();
}
