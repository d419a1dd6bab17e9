#include "src/features/progress/NoticePager.h"

#include <algorithm>
#include <cmath>

#include "src/platform/ZMPManagerAndroid.h"
#include "src/ui/CDownloadObjIcon.h"
#include "src/ui/messages/popups.h"

void NoticePager::open(const std::string& script) {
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
  constexpr int beforeAllOthers = -127;
  touches::add(this, beforeAllOthers, /*swallows=*/true);
  popups::setModalBehindPopups(this);
  UIBase::onEnter();
}

/// Shows a page, counted from 0.
void NoticePager::setNoticeImg(int page) {
  pageIndex_ = page;
  for (size_t i = 0; i < pictures_.size(); ++i) pictures_[i]->setVisible(static_cast<int>(i) == page);
  pageLabel_->setText(std::to_string(page + 1) + " / " + std::to_string(notices_.size()));
}

void NoticePager::turnToPage(int page) {
  const int pages = static_cast<int>(notices_.size());
  if (pages > 0) setNoticeImg((page + pages) % pages);
}

/// Goes back one page, or closes the notices if this is the first page.
void NoticePager::onBtnX() {
  if (pageIndex_ < 1) BackToGamePlay();
  else setNoticeImg(pageIndex_ - 1);
}

bool NoticePager::touchBegan(const Touch& touch) {
  constexpr Rect picture{100, 78, 300, 188};
  touchStart_ = touch.point;
  return picture.contains(touch.point);
}

void NoticePager::touchEnded(const Touch& touch) {
  constexpr float longestTap = 15, shortestSwipe = 100, maximumSlant = 50;
  const int last = static_cast<int>(notices_.size()) - 1;
  const Point movement = touch.point - touchStart_;
  if (last < 0) return;
  if (std::hypot(movement.x, movement.y) <= longestTap) openLink(*notices_[static_cast<size_t>(pageIndex_)]);
  else if (std::abs(movement.x) > shortestSwipe && std::abs(movement.y) < maximumSlant)
    setNoticeImg(std::clamp(pageIndex_ + (movement.x > 0 ? 1 : -1), 0, last));
}

void NoticePager::openLink(const NoticeData& notice) {
  constexpr size_t shortestLink = 5;  // a shorter text, such as "none", is no link
  if (notice.url.size() < shortestLink) return;
  platform().m_cafeJoinPending = true;  // at the next start of play, the reward for this visit is requested
  onLinkOpened(notice);
  platform().openUrl(notice.url);
}
