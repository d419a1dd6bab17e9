#include "src/features/commerce/mysteryBoxes/GameSceneMysteryBoxItem.h"

#include <algorithm>

#include "engine/Actions.h"
#include "engine/Touches.h"
#include "src/app/Text.h"
#include "src/app/ZupUtility.h"
#include "src/app/groupDigits.h"
#include "src/app/koreanParticle.h"
#include "src/data/ZupSoundManager.h"
#include "src/features/commerce/mysteryBoxes/GameSceneMysteryBoxItemDP.h"
#include "src/features/commerce/mysteryBoxes/ZupSendDataMagicBox.h"
#include "src/features/commerce/mysteryBoxes/boxShops.h"
#include "src/features/commerce/mysteryBoxes/mysteryMessages.h"
#include "src/net/Session.h"
#include "src/ui/MoneyDisplay.h"
#include "src/ui/Screen.h"
#include "src/ui/lists/cUICustomScroll.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/ui/messages/refusal.h"
#include "src/ui/uiutil.h"

namespace {

using namespace actions;

constexpr char folder[] = "UI_Resources/Image_UI_Mysterybox/";
constexpr Color white{255, 255, 255};
constexpr Point boxPosition{102, 164};
constexpr int zBehindBox = 1, zBox = 2, zAboveBox = 3;

const Screen mysteryBoxScreen({.state = inFront::mysteryBox, .coversShop = true});

Action* breathe() { return repeatForever(sequence({scaleTo(0.9f, 1.03f, 0.97f), scaleTo(0.9f, 1, 1)})); }

Action* wobble(float degrees, int times) {
  return repeat(sequence({rotateTo(0.05f, degrees), rotateTo(0.1f, -degrees), rotateTo(0.05f, 0)}), times);
}

}  // namespace

void openMysteryBoxScreen(const BoxListData& box) { Screen::show<GameSceneMysteryBoxItem>(&box); }

GameSceneMysteryBoxItem::GameSceneMysteryBoxItem(const BoxListData& box) : box_(box) {
  load("UI_Resources/mysterybox_list.xml");
  addHeading("박스 열기");
  addText("박스를 열어보세요! 특별한 아이템이 펑펑 쏟아져요!", 11, {255, 242, 178}, {178, 268});
  addText(box.BoxName, 13, white, {boxPosition.x, 240});
  addChild(moneyDisplay_ = new MoneyDisplay({Money::gold, Money::cash, Money::goldKeys}));
  boxFrames_ = frames::split(ZupUtility::initTexture(MakeStr("MBox%d_ani", box.BoxType), folder), 8);
  shutBox();  // creates the picture of the box
  setMysteryDPList();
}

/// Returns the boxShops::Shop that sells the box.
int GameSceneMysteryBoxItem::shop() const { return box_.BoxType - 1; }  // BoxType counts from 1

void GameSceneMysteryBoxItem::createControl(const SpriteResource& element) {
  const std::string& id = element.id;
  if (id == "btn_close") addButton(id, {this, &GameSceneMysteryBoxItem::onBtnX});
  else if (id == "btn_back") addButton(id, {this, &GameSceneMysteryBoxItem::onBtnBack}, "돌아가기");
  else if (id == "btn_left")
    addPayButton(id, {Money::goldKeys, box_.Price1}, "mysterybox_icon_key_s-hd", "아이템 랜덤 지급");
  else if (id == "btn_right")  // with cash, the player never gets gold or experience, but always a better prize
    addPayButton(id, {Money::cash, box_.Price2}, "mysterybox_icon_cash-hd",
                 boxShops::shopNames[shop()] + std::string(" 100%"));
  else if (id == "btn_event" && box_.GoldView)  // only some boxes are sold for gold
    addPayButton(id, {Money::gold, box_.Price3}, "mysterybox_icon_gold-hd", "");
  else if (id == "sp_tabBg") createSprite(id);
  else if (id == boxShops::elementIds[shop()]) createSprite(id, zAboveBox);
}

void GameSceneMysteryBoxItem::addPayButton(const std::string& id, const Price& price, const char* icon,
                                           const std::string& secondLine) {
  cUIButton* button = addButton(id, {this, &GameSceneMysteryBoxItem::onBtnAniBox});
  if (!button) return;
  const float middleY = button->size().height / 2 + 1, textX = 34, maxTextWidth = button->size().width - textX - 6;
  const auto addLine = [&](const std::string& text, int fontSize, float offsetY) {
    uiutil::fitText(
        uiutil::addText(*button, text, fontSize, textColors::caption, {textX, middleY + offsetY}, {0, 0.5f}),
        maxTextWidth);
  };
  uiutil::addPicture(*button, icon, folder, {19, middleY});
  const std::string amount = groupDigits(price.amount);
  const std::string buttonText = amount + koreanParticle(amount, "으로", "로") + " 오픈";
  addLine(buttonText, 11, secondLine.empty() ? 0 : 7);
  addLine(secondLine, 9, -8);
  payButtons_.push_back({button, price});
}

/// Shows what may be in the box.
void GameSceneMysteryBoxItem::setMysteryDPList() {
  constexpr int columnsInView = 3, rows = 2;
  const auto items = boxShops::prizes(shop(), box_.BoxID);
  const auto total = static_cast<int>(items.size());
  removeChild(prizeList_);
  addChild(prizeList_ = new cUICustomScroll({275, 252}), 1);
  prizeList_->setPosition({203, 0});
  prizeList_->initScroll(columnsInView, total, rows);
  for (int i = 0; i < total; ++i) {
    auto* item = new GameSceneMysteryBoxItemDP(shop(), *items[i], boxShops::isOwnedLicence(*items[i]));
    item->setPosition({item->size().width * static_cast<float>(i / rows), i % rows ? 4.f : 127.f});
    prizeList_->addItem(item);
  }
}

// The player can't leave while the box is being opened.

void GameSceneMysteryBoxItem::onBtnX() {
  if (boxState_ == shut) BackToGamePlay();
}

void GameSceneMysteryBoxItem::onBtnBack() {
  if (boxState_ != shut) return;
  BackToGamePlay();
  Screen::open(inFront::mysteryBoxMenu, {shop()});
  touches::stopIgnoringHastyTaps();  // so that a quick second tap works: the next back button is at the same place
}

void GameSceneMysteryBoxItem::BackToGamePlay() {
  returnToShop();
  playEffect(ZupSoundManager::click);
}

// Opening the box

/// Called when the player has chosen how to pay. Opens the box.
void GameSceneMysteryBoxItem::onBtnAniBox(ZupSpriteTouch* button) {
  const auto payButton =
      std::ranges::find(payButtons_, button, [](const PayButton& candidate) { return candidate.button.get(); });
  if (boxState_ != shut || payButton == payButtons_.end()) return;
  const Price& price = payButton->price;
  if (!price.canPay()) return price.offerMoreMoney();
  ZupSendDataMagicBox::callBuyMagicBox(box_.BoxID, ZupSendDataMagicBox::payKindOf(price.currency),
                                       static_cast<int>(price.amount));
  GenerateSpriteAnimation();
}

void GameSceneMysteryBoxItem::shutBox() {
  removeChild(light_);
  removeChild(boxPicture_);
  light_ = nullptr;
  boxState_ = shut;
  prize_.reset();
  moneyDisplay_->hideGold(0);  // shows all gold again
  addChild(boxPicture_ = new Sprite(boxFrames_.front()), zBox);
  boxPicture_->setPosition(boxPosition);
  boxPicture_->run(breathe());
}

/// Shakes the box until the lid is up.
void GameSceneMysteryBoxItem::GenerateSpriteAnimation() {
  constexpr int drumRollSound = 195;
  constexpr float secondsPerFrame = 0.2f;
  playEffect(drumRollSound);
  boxState_ = shaking;
  light_ = addPicture("mysterybox_light-hd", folder, boxPosition, zBehindBox);
  light_->setScale(0.1f);
  light_->run(scaleTo(secondsPerFrame * 8, 1));
  light_->run(repeatForever(sequence({rotateTo(2, 120), rotateTo(2, 240), rotateTo(2, 360)})));
  boxPicture_->stopActions();
  boxPicture_->setScale(1);
  boxPicture_->run(sequence(
      {together({animate(boxFrames_, secondsPerFrame), sequence({wobble(3, 3), wobble(6, 3), wobble(10, 2)})}),
       call({this, &GameSceneMysteryBoxItem::onBtnOpen})}));
}

/// Called when the lid is up.
void GameSceneMysteryBoxItem::onBtnOpen() {
  constexpr float secondsBetweenChecks = 20;
  boxState_ = opened;
  boxPicture_->run(repeatForever(animate({boxFrames_.end() - 2, boxFrames_.end()}, 0.15f)));
  boxPicture_->run(repeatForever(
      sequence({delay(secondsBetweenChecks), call({this, &GameSceneMysteryBoxItem::giveUpIfReplyIsLost})})));
  revealPrize();
}

/// Called when the server has sent the prize.
void GameSceneMysteryBoxItem::setCallBackValues(const BoxPrize& prize) {
  prize_ = prize;
  if (prize.type == BoxPrize::gold) moneyDisplay_->hideGold(prize.numberOrAmount);  // until the prize is shown
  revealPrize();
}

/// Shows the prize if it has arrived, unless the box is still shaking. A late prize is shown even if the box is
/// already closed again.
void GameSceneMysteryBoxItem::revealPrize() {
  if (boxState_ == shaking || !prize_) return;
  const BoxPrize prize = *prize_;
  shutBox();
  if (prize.type == BoxPrize::licence) setMysteryDPList();  // marks it as owned
  mysteryMessages::showPrize(shop(), prize);
}

void GameSceneMysteryBoxItem::onOpenErr() {
  shutBox();
  PopupXmlOneButton::open(mysteryMessages::boxStaysShut);
}

/// Called every 20 seconds while there is no prize. Gives up if no request that was sent with sendOnce(), such as the
/// one to open the box, is waiting for a reply any more. Then the reply is lost.
void GameSceneMysteryBoxItem::giveUpIfReplyIsLost() {
  if (Session::current().pendingUniqueRequests.empty()) shutBoxWithMessage();
}

void GameSceneMysteryBoxItem::shutBoxWithMessage() {
  shutBox();
  showRefusal("박스가 열리지 않았어요.");
}
