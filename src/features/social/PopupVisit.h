#pragma once

#include <cstddef>

#include "src/ui/UIBase.h"

/// The base class of PopupVisitAlarm and PopupVisitIcon: a button at the bottom of the player's own shop that leads
/// to the list of visitors. The player can still use the shop.
class VisitorButton : public UIBase {
 public:
  void onEnter() override;

 protected:
  void createControl(const SpriteResource& element) override;
  /// Shows the list of visitors.
  virtual void onButtonProfile();
  /// Whether nothing else is shown in the button's place. Otherwise the button is hidden.
  virtual bool isPlaceFree() const { return true; }

 private:
  void update();
};

/// Tells the player that friends were here. It comes up from below. After some seconds, PopupVisitIcon replaces it.
class PopupVisitAlarm : public VisitorButton {
 public:
  static PopupVisitAlarm* create() { return new PopupVisitAlarm; }

 protected:
  void createControl(const SpriteResource& element) override;
  void onButtonProfile() override;
  bool isPlaceFree() const override;

 private:
  PopupVisitAlarm();
  void changeToIcon();
};

/// A small button that also leads to the list of visitors.
class PopupVisitIcon : public VisitorButton {
 public:
  static PopupVisitIcon* create() { return new PopupVisitIcon; }

 private:
  PopupVisitIcon();
};

/// Shows who has visited the shop lately, and how many hearts (a currency) the player got from each visitor. A tap on
/// a visitor shows the profile, from where the player can return the visit.
class PopupVisitPopup : public UIBase {
 public:
  static PopupVisitPopup* create() { return new PopupVisitPopup; }
  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  PopupVisitPopup();
  void addVisitor(const SpriteResource& element, size_t index);
  void onButtonClose();
  void onButtonProfile(ZupSpriteTouch* button);
};
