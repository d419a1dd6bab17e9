#pragma once

#include <vector>

#include "src/data/tables/Notices.h"
#include "src/ui/UIBase.h"

/// Today's notices, a picture a page, from the last to the first: the close button leads back through them before it
/// closes, the arrows go round, a swipe stops at the ends. A tap on the picture opens what the notice is about.
class NoticePager : public UIBase {
 public:
  void onEnter() override;
  bool touchBegan(const Touch& touch) override;
  void touchEnded(const Touch& touch) override;

 protected:
  void open(const std::string& script);
  void createControl(const SpriteResource& element) override;
  Label* addText(const std::string& text, Point position, Point anchor);
  /// The player follows the notice's link.
  virtual void followed(const NoticeData& /*notice*/) {}

 private:
  void onBtnX();
  void nextPage() { turnTo(index_ + 1); }
  void previousPage() { turnTo(index_ - 1); }
  void turnTo(int page);
  void setNoticeImg(int page);
  void follow(const NoticeData& notice);

  NoticeDataManager::List notices_;
  std::vector<Ptr<Node>> pictures_;
  Ptr<Label> pageLabel_;
  int index_ = 0;
  Point touchStart_;
};
