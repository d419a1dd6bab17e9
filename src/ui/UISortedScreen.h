#pragma once

#include <array>
#include <functional>

#include "src/ui/UIBase.h"

/// A screen that lists what the player has, and could have. The start tells of that piece by piece, and the list is
/// empty until all of it is known: he would be sold what he has.
///
/// It can be sorted by a drop-down. The button "dropBtn" names the way it is sorted now, the entries "dropList1" to
/// "dropList3" beneath it name the others, and "arrowBottom" and "arrowTop" say whether they are open.
/// createControl() hands on what is none of the screen's own:
///
///   UIAlbum::UIAlbum() : UISortedScreen({{{0, "전체"}, {1, "신규"}}}) { load("UI_Resources/album.xml"); }
class UISortedScreen : public UIBase {
 public:
  struct Way {
    int mode = 0;
    const char* caption = nullptr;
  };
  /// The first is in force, the others are the entries in their order.
  using Ways = std::array<Way, 4>;

  bool isFilled() const override;

 protected:
  explicit UISortedScreen(const Ways& ways) : ways_(ways) {}

  void onEnter() override;
  void createControl(const SpriteResource& element) override;

  int sortMode() const { return ways_[0].mode; }
  /// As if the player had chosen it. Does nothing when it is in force.
  void sortBy(int mode);
  /// Another way is in force, or all is known: the list has to be built anew.
  virtual void sorted() = 0;
  /// To begin with what it was opened for, where the list is still empty.
  void onceFilled(const std::function<void()>& turn) { turn_ = turn; }
  /// The tutorial keeps the list as it is.
  virtual bool isSortHeld() const { return false; }

 private:
  void fillOnceKnown();
  void toggle();
  void choose(ZupSpriteTouch* entry);
  void show(bool isOpen);
  void write();
  void fingerLanded(Point windowPoint);

  Ways ways_;
  std::function<void()> turn_;
  std::array<Ptr<cUIButton>, 4> buttons_;
  Ptr<Label> inForce_;  // the caption of the first
  Ptr<Sprite> down_, up_;
  bool isOpen_ = false;
  Ptr<Node> lookout_;  // while it is open
};
