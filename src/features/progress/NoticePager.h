#pragma once

#include <vector>

#include "src/data/tables/Notices.h"
#include "src/ui/UIBase.h"

/// Shows today's notices about the game and its events, each as a picture on a page of its own. The last page is
/// shown first. The close button goes back by one page, and closes the screen only on the first page. So a player
/// who taps nothing else sees every notice. A tap on the picture opens the notice's link.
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
  virtual void onLinkOpened(const NoticeData& /*notice*/) {}

 private:
  /// Goes back one page, or closes the notices if this is the first page.
  void onBtnX();
  void nextPage() { turnToPage(pageIndex_ + 1); }
  void previousPage() { turnToPage(pageIndex_ - 1); }
  /// Shows a page. `page` may be one too low or one too high: then the last or the first page is shown.
  void turnToPage(int page);
  /// Shows a page, counted from 0.
  void setNoticeImg(int page);
  void openLink(const NoticeData& notice);

  NoticeDataManager::List notices_;
  std::vector<Ptr<Node>> pictures_;
  Ptr<Label> pageLabel_;
  int pageIndex_ = 0;
  Point touchStart_;
};
