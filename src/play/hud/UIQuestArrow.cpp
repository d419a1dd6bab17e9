#include "src/play/hud/UIQuestArrow.h"

#include "engine/Timers.h"
#include "src/app/Text.h"
#include "src/data/PlayState.h"
#include "src/play/hud/QuestHud.h"
#include "src/ui/OutlinedLabel.h"
#include "src/ui/cUIButton.h"
#include "src/ui/uiutil.h"

namespace {

constexpr char folder[] = "UI_Resources/Image_UI_Quest/";

cUIButtonAction* addButton(Node& parent, const char* image, Point at, float extraWidth) {
  auto* button = new cUIButtonAction(std::string(folder) + image);
  constexpr int height = 26;  // as much as the HUD's bars and the quests' buttons leave free
  button->setMinTouchSize(height);
  button->setMinTouchSizeWH(static_cast<int>(button->size().width * extraWidth), 0);
  button->setPosition(at);
  parent.addChild(button);
  return button;
}

}  // namespace

UIQuestArrow::UIQuestArrow()
    : up_(addButton(*this, "quest_icon_arrow_top", {25, 238}, 0.5f)),
      down_(addButton(*this, "quest_icon_arrow_bottom", {25, 70}, 1)),
      pageNumber_(new OutlinedLabel(10)) {
  constexpr Point besideArrow{45, 238};
  uiutil::addPicture(*this, "page", folder, besideArrow);
  pageNumber_->setPosition(besideArrow);
  addChild(pageNumber_);
  up_->setCallback({this, &UIQuestArrow::onBtnArrowTop});
  down_->setCallback({this, &UIQuestArrow::onBtnArrowDown});
}

void UIQuestArrow::onBtnArrowTop() { QuestHud::getInstance()->PageChangeUp(); }

void UIQuestArrow::onBtnArrowDown() { QuestHud::getInstance()->PageChange(); }

void UIQuestArrow::onEnter() { timers::every(0, {this, &UIQuestArrow::update}); }

void UIQuestArrow::update() {
  const PlayState& now = PlayState::current();
  setVisible(shouldShow_ && !now.isVisitingFriend);
  if (now.isShopInFront() && !up_->isSelected()) down_->isSelected();
  SetPageNum(QuestHud::getInstance()->currentPage());
}

void UIQuestArrow::SetPageNum(int page) {
  if (page == shownPage_) return;
  shownPage_ = page;
  pageNumber_->setText(IntToStr(page + 1));
}
