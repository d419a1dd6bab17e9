#include "src/features/progress/NoticePager.h"

#include <algorithm>
#include <cmath>

#include "src/platform/ZMPManagerAndroid.h"
#include "src/ui/CDownloadObjIcon.h"
#include "src/ui/messages/popups.h"

void NoticePager::showNotices(const std::string& script) {
  load(script);
  notices_ = NoticeDataManager::getInstance()->getTodayList();
  for (const NoticeData* notice : notices_) {
    pictures_.push_back(new CDownloadObjIcon({.folder = "/Notice", .file = notice->img, .position = {240, 165}}));
    addChild(pictures_.back());
  }
  pageLabel_ = addText("", {358, 29}, {0.5f, 0.5f});
  setNoticeImg(static_cast<int>(notices_.size()) - 1);
}

void NoticePager::createControl(const SpriteResource& element) {
  if (element.id == "btn_close") {
    cUIButton* close = createSpriteButton(element.id, "닫기", 10, {255, 255, 255});
    close->setCallback({this, &NoticePager::onBtnX});
  } else if (element.id == "btn_right" || element.id == "btn_left") {
    cUIButton* arrow = createSpriteButtonAction(element.id, "", 10, {}, /*z=*/2);
    arrow->setCenterAnchorPoint();
    arrow->setCallback({this, element.id == "btn_right" ? &NoticePager::nextPage : &NoticePager::previousPage});
  }
}

Label* NoticePager::addText(const std::string& text, Point position, Point anchor) {
  return UIBase::addText(text, 10, {215, 191, 128}, position, anchor, /*z=*/6);
}

void NoticePager::onEnter() {
  constexpr int beforeAllOthers = -127;  // this screen gets each touch first
  touches::addHandler(this, beforeAllOthers, /*swallows=*/true);
  popups::setModalBehindPopups(this);  // no touches reach what is behind this screen
  UIBase::onEnter();
}

void NoticePager::setNoticeImg(int page) {
  pageIndex_ = page;
  for (size_t i = 0; i < pictures_.size(); ++i) pictures_[i]->setVisible(static_cast<int>(i) == page);
  pageLabel_->setText(std::to_string(page + 1) + " / " + std::to_string(notices_.size()));
}

void NoticePager::turnToPage(int page) {
  const int pageCount = static_cast<int>(notices_.size());
  if (pageCount > 0) setNoticeImg((page + pageCount) % pageCount);
}

void NoticePager::onBtnX() {
  if (pageIndex_ < 1) BackToGamePlay();
  else setNoticeImg(pageIndex_ - 1);
}

bool NoticePager::touchBegan(const Touch& touch) {
  constexpr Rect noticeArea{100, 78, 300, 188};
  touchStart_ = touch.point;
  return noticeArea.contains(touch.point);
}

void NoticePager::touchEnded(const Touch& touch) {
  constexpr float maxTapMovement = 15, minSwipeWidth = 100, maxSwipeHeight = 50;
  const int lastPage = static_cast<int>(notices_.size()) - 1;
  const Point movement = touch.point - touchStart_;
  if (lastPage < 0) return;
  if (std::hypot(movement.x, movement.y) <= maxTapMovement) openLink(*notices_[static_cast<size_t>(pageIndex_)]);
  else if (std::abs(movement.x) > minSwipeWidth && std::abs(movement.y) < maxSwipeHeight)
    // Unlike in most applications, a swipe to the right shows the next page.
    setNoticeImg(std::clamp(pageIndex_ + (movement.x > 0 ? 1 : -1), 0, lastPage));
}

void NoticePager::openLink(const NoticeData& notice) {
  constexpr size_t minLinkLength = 5;  // a shorter text, such as "none", is no link
  if (notice.url.size() < minLinkLength) return;
  // When play starts the next time, the game requests a reward for opening a link.
  platform().m_cafeJoinPending = true;
  onLinkOpened(notice);
  platform().openUrl(notice.url);
}
