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

/// Adds an arrow. The area that can be tapped is 26 points high. Its width is 26 points, plus the width of the
/// arrow's picture times `extraWidthFactor`.
cUIButtonAction* addButton(Node& parent, const char* image, Point position, float extraWidthFactor) {
  auto* button = new cUIButtonAction(std::string(folder) + image);
  constexpr int touchHeight = 26;  // the space between the quests' buttons and the rest of the HUD
  button->setMinTouchSize(touchHeight);
  button->setMinTouchSizeWH(static_cast<int>(button->size().width * extraWidthFactor), 0);
  button->setPosition(position);
  parent.addChild(button);
  return button;
}

}  // namespace

UIQuestArrow::UIQuestArrow()
    : previousPageButton_(addButton(*this, "quest_icon_arrow_top", {25, 238}, 0.5f)),
      nextPageButton_(addButton(*this, "quest_icon_arrow_bottom", {25, 70}, 1)),
      pageNumber_(new OutlinedLabel(10)) {
  constexpr Point besideArrow{45, 238};
  uiutil::addPicture(*this, "page", folder, besideArrow);
  pageNumber_->setPosition(besideArrow);
  addChild(pageNumber_);
  previousPageButton_->setCallback({this, &UIQuestArrow::onBtnArrowTop});
  nextPageButton_->setCallback({this, &UIQuestArrow::onBtnArrowDown});
}

void UIQuestArrow::onBtnArrowTop() { QuestHud::getInstance()->PageChangeUp(); }

void UIQuestArrow::onBtnArrowDown() { QuestHud::getInstance()->PageChange(); }

void UIQuestArrow::onEnter() { timers::callEvery(timers::eachFrame, {this, &UIQuestArrow::update}); }

void UIQuestArrow::update() {
  const PlayState& playState = PlayState::current();
  setVisible(shouldShow_ && !playState.isVisitingFriend);
  // isSelected() also calls the callback of a tapped button.
  if (playState.isShopInFront() && !previousPageButton_->isSelected()) nextPageButton_->isSelected();
  SetPageNum(QuestHud::getInstance()->currentPage());
}

void UIQuestArrow::SetPageNum(int page) {
  if (page == shownPage_) return;
  shownPage_ = page;
  pageNumber_->setText(IntToStr(page + 1));
}
