#include "src/features/commerce/cashShop/PopupBuyTrash.h"

#include "src/app/Text.h"
#include "src/app/koreanParticle.h"
#include "src/data/ZupSoundManager.h"
#include "src/features/commerce/cashShop/ZupSendDataUserMoney.h"
#include "src/ui/Screen.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/messages/popups.h"
#include "src/ui/uiutil.h"

namespace {

const Screen cleanerScreen({.state = inFront::cleaningServiceShop, .hud = Screen::asBefore});

constexpr Color wine{175, 52, 68};
constexpr float textWidth = 150;

/// Makes a Korean sentence about buying the cleaner. `ending` contains the verb, which comes last.
std::string sentenceAboutCleaner(const AllCleanData& cleaner, const char* ending) {
  return cleaner.name + koreanParticle(cleaner.name, "을", "를") + ending;
}

}  // namespace

void PopupBuyTrash::open(const AllCleanData& cleaner) {
  Screen::showPopup(new PopupBuyTrash(cleaner), inFront::cleaningServiceShop);
}

PopupBuyTrash::PopupBuyTrash(const AllCleanData& cleaner) : cleaner_(cleaner) {
  constexpr float textMiddleX = 180;
  playEffect(ZupSoundManager::openedOrClosed);
  load("UI_Resources/popup_cleaner.xml");
  addText("자동 청소", 13, {255, 255, 255}, {size().width / 2, size().height - 16});
  constexpr char folder[] = "UI_Resources/Image_UI_CashGold/";
  if (Sprite* picture = addPicture(MakeStr("popupIcon_clean_%dday-hd", daysOf(cleaner)), folder, {58, 96}))
    picture->setScale(0.85f);
  questionLabel_ =
      addText(sentenceAboutCleaner(cleaner, " 구매하시겠어요?"), 12, textColors::brown, {textMiddleX, 120});
  durationLabel_ = addText(MakeStr("%d 일", daysOf(cleaner)), 13, textColors::brown, {textMiddleX - 34, 90});
  cashIcon_ = addPicture("cash_m", "UI_Resources/", {textMiddleX + 18, 90});
  priceLabel_ = addText(std::to_string(cleaner.cost), 13, textColors::brown, {textMiddleX + 36, 90}, {0, 0.5f});
  noteLabel_ = addText("", 8, wine, {textMiddleX, 62});
  uiutil::fitText(questionLabel_, textWidth);
}

void PopupBuyTrash::createControl(const SpriteResource& element) {
  if (element.id == "btn_yes") yesButton_ = addButton(element.id, {this, &PopupBuyTrash::onSelectYes}, "구매");
  else if (element.id == "btn_no") noButton_ = addButton(element.id, {this, &PopupBuyTrash::onSelectNo}, "취소");
  else createSprite(element.id);
}

void PopupBuyTrash::onSelectYes() {
  playEffect(ZupSoundManager::click);
  noteLabel_->setText("");
  yesButton_->setVisible(false);  // prevents a second purchase before the reply comes
  ZupSendDataUser::callBuyAutoTrash(cleaner_.number, {cleaner_.currency, cleaner_.cost}, cleaner_.durationMinutes);
}

void PopupBuyTrash::onSelectNo() {
  playEffect(ZupSoundManager::click);
  popups::close(this);
}

void PopupBuyTrash::onBuyOk() {
  if (yesButton_ && yesButton_->isVisible()) return;  // the reply belongs to an earlier pop-up
  questionLabel_->setText(sentenceAboutCleaner(cleaner_, " 구매하셨습니다."));
  uiutil::fitText(questionLabel_, textWidth);
  // Shows the whole time that is left, because the player may have paid for some days before. Days are rounded up,
  // but less than a minute doesn't count as another day.
  constexpr int64_t day = 24 * 60 * 60, dayMinusMinute = day - 60;
  const int64_t days = (AllCleanDataManager::getInstance()->secondsLeft + dayMinusMinute) / day;
  durationLabel_->setText(MakeStr("사용 종료일: %d 일후", static_cast<int>(days)));
  durationLabel_->setPosition({questionLabel_->position().x, durationLabel_->position().y});
  noteLabel_->setText("*사용기간은 친구 집 이동시,확인 가능합니다. ");
  for (Sprite* questionElement :
       {static_cast<Sprite*>(yesButton_), static_cast<Sprite*>(priceLabel_), static_cast<Sprite*>(cashIcon_)})
    if (questionElement) questionElement->setVisible(false);
  if (!noButton_) return;
  if (yesButton_) noButton_->setTexture(yesButton_->texture());  // a single button has the golden picture
  noButton_->setLableString("확인");
  noButton_->setPosition({size().width / 2, noButton_->position().y});
}

void PopupBuyTrash::onBuyRefused() {
  if (yesButton_) yesButton_->setVisible(true);
  noteLabel_->setText("구매하지 못했어요. 다시 시도해 주세요.");
}
