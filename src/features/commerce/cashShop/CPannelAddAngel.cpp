#include "src/features/commerce/cashShop/CPannelAddAngel.h"

#include <algorithm>

#include "engine/Timers.h"
#include "src/app/Text.h"
#include "src/app/ZupUtility.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/features/commerce/cashShop/ZupSendDataUserMoney.h"
#include "src/features/licence/beautyProducts/cabinetOrder.h"
#include "src/ui/MoneyDisplay.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/PopupTwoButton.h"
#include "src/ui/uiutil.h"

namespace {

const Screen wingsScreen({.state = inFront::wingsShop, .coversShop = true, .open = [](auto&) {
                            Screen::show<CPannelAddAngel>();
                          }});

constexpr Color white{255, 255, 255}, wine{183, 76, 101}, red{255, 70, 70};

std::string offerDurationText(int hours) {
  if (hours == 1) return "60분";
  return hours <= 24 ? MakeStr("%d시간", hours) : MakeStr("%d일", hours / 24);
}

/// Writes the time that is left with up to two units, such as hours and minutes. With hours only, the text would say
/// "7 hours" one second after a purchase of 8 hours.
std::string timeLeftText(int seconds) {
  constexpr int minute = 60, hour = 3600, day = 86400;
  const int remainder = seconds % (seconds >= day ? day : hour);
  const bool isOneUnitEnough = seconds < hour || remainder <= minute;
  return cabinetOrder::durationText(seconds) + (isOneUnitEnough ? "" : " " + cabinetOrder::durationText(remainder));
}

}  // namespace

void askToBuyWings(const WingOffer& offer) {
  constexpr int buyWingsQuestion = 25;
  PopupTwoButton::open({.kind = buyWingsQuestion,
                        .title = "알림",
                        .message = "단추가 차감됩니다\n날개를 구매하시겠습니까?",
                        .okCaption = "예",
                        .cancelCaption = "아니오",
                        .currencyIcon = "cash_m",
                        .iconPosition = {122, 78},
                        .onOk = [code = offer.serverNumber] { ZupSendData::callPurchaseFunctionalItem(code); },
                        .price = offer.cashPrice});
}

CPannelAddAngel::CPannelAddAngel() {
  playEffect(ZupSoundManager::openedOrClosed);
  load("UI_Resources/wings.xml");
  addHeading("날 개");
  addDoubledValue("speed", "이동속도");
  addDoubledValue("sales", "판매속도");
  // The room for action points, and for clothes on hangers. The game has no use for either.
  addDoubledValue("ap", "용량");
  addDoubledValue("hanger", "용량");
  timeLeftLabel_ = addText("", 10, {110, 46, 132}, {470, 270}, {1, 0.5f});
  addChild(new MoneyDisplay({Money::gold, Money::cash}));
}

void CPannelAddAngel::createControl(const SpriteResource& element) {
  constexpr Color grey{150, 110, 135};
  if (element.id == "btn_close") addButton(element.id, {this, &CPannelAddAngel::BackToGamePlay});
  // The first two tabs open the same page of the cash shop. There, the player can change to the page for gold.
  else if (element.id == "tab0") addButton(element.id, {this, &CPannelAddAngel::openCashShop}, "단추", 12, grey);
  else if (element.id == "tab1") addButton(element.id, {this, &CPannelAddAngel::openCashShop}, "골드", 12, grey);
  else if (element.id == "tab2")  // action points: nothing costs any, so the tab only closes the screen
    addButton(element.id, {this, &CPannelAddAngel::BackToGamePlay}, "액션포인트", 12, grey);
  else if (element.id == "tab3") createSpriteButton(element.id, "날개", 12, white);
  else if (element.id.starts_with("offer")) addOffer(element);
  else createSprite(element.id);
}

void CPannelAddAngel::addOffer(const SpriteResource& element) {
  const auto offerIndex = static_cast<size_t>(element.id.back() - '0');  // for example 2 for "offer2"
  const WingOffer& offer = wingOffers.at(offerIndex);
  cUIButtonAction* card = addButton(element.id, {this, &CPannelAddAngel::onOfferTapped});
  if (!card) return;
  offerCards_[offerIndex] = card;
  const float middleX = card->size().width / 2;
  uiutil::addText(*card, offerDurationText(offer.hours), 12, white, {middleX, 92});
  uiutil::addText(*card, IntToStr(offer.cashPrice), 14, white, {middleX, 14}, {0, 0.5f});
}

/// Adds a text beside an icon: `valueName` names something that the wings double, such as the clerks' speed.
void CPannelAddAngel::addDoubledValue(const std::string& icon, const std::string& valueName) {
  const Point textPosition = getPositionControl(icon) + Point{24, 10};
  const Label* label = addText(valueName, 11, wine, textPosition, {0, 0.5f});
  addText("2배", 12, red, textPosition + Point{label->size().width + 6, 0}, {0, 0.5f});
}

void CPannelAddAngel::onEnter() {
  UIBase::onEnter();
  timers::callEvery(timers::eachFrame, {this, &CPannelAddAngel::showTimeLeft});
  showTimeLeft();
}

void CPannelAddAngel::showTimeLeft() {
  const int64_t left = player().wingsEndTime - ZupUtility::getCurrentTimeSecond();
  timeLeftLabel_->setText(left > 0 ? "남은 시간 " + timeLeftText(static_cast<int>(left)) : "");
}

void CPannelAddAngel::onOfferTapped(ZupSpriteTouch* card) {
  const auto tappedCard = std::ranges::find(offerCards_, card);
  askToBuyWings(wingOffers.at(static_cast<size_t>(tappedCard - offerCards_.begin())));
}

void CPannelAddAngel::openCashShop() { Screen::openWithReturn(inFront::cashShop); }

void CPannelAddAngel::BackToGamePlay() {
  playEffect(ZupSoundManager::click);
  returnToShop();
}
