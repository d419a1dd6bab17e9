#pragma once

#include <vector>

#include "src/data/tables/Notices.h"
#include "src/ui/UIBase.h"

/// Today's notices, one picture per page. The last page is shown first. The close button goes back page by page, and
/// closes the screen on the first page. The arrows continue at the other end, but a swipe stops there. A tap on the
/// picture opens the notice's link.
class NoticePager : public UIBase {
 public:
  void onEnter() override;
  bool touchBegan(const Touch& touch) override;
  void touchEnded(const Touch& touch) override;

 protected:
  /// Creates the screen from a layout script and shows the last notice.
  void showNotices(const std::string& script);
  void createControl(const SpriteResource& element) override;
  Label* addText(const std::string& text, Point position, Point anchor);
  /// Called when the player opens a notice's link.
  virtual void onLinkOpened(const NoticeData& /*notice*/) {}

 private:
  void onBtnX();
  void nextPage() { turnToPage(pageIndex_ + 1); }
  void previousPage() { turnToPage(pageIndex_ - 1); }
  /// The page after the last one is the first, and the page before the first one is the last.
  void turnToPage(int page);
  void setNoticeImg(int page);
  void openLink(const NoticeData& notice);

  NoticeDataManager::List notices_;
  std::vector<Ptr<Node>> pictures_;
  Ptr<Label> pageLabel_;
  int pageIndex_ = 0;
  Point touchStart_;
};
