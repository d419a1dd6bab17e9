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

const Screen cleanerScreen({.state = inFront::cleanerShop, .hud = Screen::asBefore});

constexpr Color wine{175, 52, 68};
constexpr float textWidth = 150;

std::string sentence(const AllCleanData& cleaner, const char* ending) {
  return cleaner.name + koreanParticle(cleaner.name, "을", "를") + ending;
}

}  // namespace

void PopupBuyTrash::open(const AllCleanData& cleaner) {
  Screen::showPopup(new PopupBuyTrash(cleaner), inFront::cleanerShop);
}

PopupBuyTrash::PopupBuyTrash(const AllCleanData& cleaner) : cleaner_(cleaner) {
  constexpr float textMiddle = 180;
  playEffect(ZupSoundManager::popup);
  load("UI_Resources/popup_cleaner.xml");
  addText("자동 청소", 13, {255, 255, 255}, {size().width / 2, size().height - 16});
  constexpr char pictures[] = "UI_Resources/Image_UI_CashGold/";
  if (Sprite* picture = addPicture(MakeStr("popupIcon_clean_%dday-hd", daysOf(cleaner)), pictures, {58, 96}))
    picture->setScale(0.85f);
  question_ = addText(sentence(cleaner, " 구매하시겠어요?"), 12, ink::brown, {textMiddle, 120});
  duration_ = addText(MakeStr("%d 일", daysOf(cleaner)), 13, ink::brown, {textMiddle - 34, 90});
  cash_ = addPicture("cash_m", "UI_Resources/", {textMiddle + 18, 90});
  price_ = addText(std::to_string(cleaner.cost), 13, ink::brown, {textMiddle + 36, 90}, {0, 0.5f});
  note_ = addText("", 8, wine, {textMiddle, 62});
  uiutil::fitText(question_, textWidth);
}

void PopupBuyTrash::createControl(const SpriteResource& element) {
  if (element.id == "btn_yes") yes_ = addButton(element.id, {this, &PopupBuyTrash::onSelectYes}, "구매");
  else if (element.id == "btn_no") no_ = addButton(element.id, {this, &PopupBuyTrash::onSelectNo}, "취소");
  else createSprite(element.id);
}

void PopupBuyTrash::onSelectYes() {
  playEffect(ZupSoundManager::click);
  note_->setText("");
  yes_->setVisible(false);  // prevents a second purchase before the reply comes
  ZupSendDataUser::callBuyAutoTrash(cleaner_.no, {cleaner_.costtype, cleaner_.cost}, cleaner_.Time);
}

void PopupBuyTrash::onSelectNo() {
  playEffect(ZupSoundManager::click);
  popups::close(this);
}

void PopupBuyTrash::onBuyOk() {
  if (yes_ && yes_->isVisible()) return;  // the reply belongs to an earlier pop-up
  question_->setText(sentence(cleaner_, " 구매하셨습니다."));
  uiutil::fitText(question_, textWidth);
  // The cleaner may already have been paid for some days, so this is the whole time that is left.
  constexpr int64_t day = 24 * 60 * 60, dayMinusMinute = day - 60;
  const int64_t days = (AllCleanDataManager::getInstance()->leftSeconds + dayMinusMinute) / day;
  duration_->setText(MakeStr("사용 종료일: %d 일후", static_cast<int>(days)));
  duration_->setPosition({question_->position().x, duration_->position().y});
  note_->setText("*사용기간은 친구 집 이동시,확인 가능합니다. ");
  for (Sprite* questionElement :
       {static_cast<Sprite*>(yes_), static_cast<Sprite*>(price_), static_cast<Sprite*>(cash_)})
    if (questionElement) questionElement->setVisible(false);
  if (!no_) return;
  if (yes_) no_->setTexture(yes_->texture());  // a single button has the golden picture
  no_->setLableString("확인");
  no_->setPosition({size().width / 2, no_->position().y});
}

void PopupBuyTrash::onBuyRefused() {
  if (yes_) yes_->setVisible(true);
  note_->setText("구매하지 못했어요. 다시 시도해 주세요.");
}
