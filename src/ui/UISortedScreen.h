#pragma once

#include <array>
#include <functional>

#include "src/ui/UIBase.h"

/// A screen with a list of things that the player has or can get. When play starts, the game asks the server what the
/// player has. The list stays empty until all replies have arrived. Otherwise the player could buy something that he
/// already has.
///
/// The player can sort the list with a drop-down. In the script, the button "dropBtn" shows the current order, and
/// the entries "dropList1" to "dropList3" below it show the others. The pictures "arrowBottom" and "arrowTop" show
/// whether the drop-down is closed or open. A subclass passes all elements that it doesn't know to createControl() of
/// this class.
class UISortedScreen : public UIBase {
 public:
  struct SortOrder {
    int mode = 0;                   // a number with which the subclass identifies this order
    const char* caption = nullptr;  // its name on the screen; null if this place in SortOrders is unused
  };
  /// The first one is the current order. The others are the entries of the drop-down.
  using SortOrders = std::array<SortOrder, 4>;

  bool hasContent() const override;

 protected:
  explicit UISortedScreen(const SortOrders& orders) : sortOrders_(orders) {}

  void onEnter() override;
  void createControl(const SpriteResource& element) override;

  int sortMode() const { return sortOrders_[0].mode; }
  /// Changes the order as if the player had chosen it. Does nothing if it is the current order.
  void sortBy(int mode);
  /// Called when the order has changed, and when all replies have arrived.
  virtual void rebuildList() = 0;
  /// Calls `callback` when all replies have arrived, but never if hasContent() is already true.
  void callWhenFilled(const std::function<void()>& callback) { onFilled_ = callback; }
  /// Whether the tutorial prevents the player from sorting the list.
  virtual bool isSortLocked() const { return false; }

 private:
  void fillWhenDataArrived();
  void toggleDropDown();
  void chooseOrder(ZupSpriteTouch* entry);
  void setDropDownOpen(bool isOpen);
  void updateCaptions();
  void closeIfTouchedOutside(Point windowPoint);

  SortOrders sortOrders_;
  std::function<void()> onFilled_;
  std::array<Ptr<cUIButton>, 4> dropDownButtons_;  // first "dropBtn", then the entries of the drop-down
  Ptr<Label> orderLabel_;
  Ptr<Sprite> closedArrow_, openArrow_;
  bool isDropDownOpen_ = false;
  Ptr<Node> touchObserver_;  // exists while the drop-down is open
};
