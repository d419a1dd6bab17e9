#pragma once

#include <cstddef>

#include "src/ui/UIBase.h"

/// The base class of PopupVisitAlarm and PopupVisitIcon: a button at the bottom of the player's own shop that leads
/// to the list of visitors. The player can still use the shop.
class VisitorButton : public UIBase {
 public:
  void onEnter() override;

 protected:
  /// Makes its one button.
  void createControl(const SpriteResource& element) override;
  virtual void onButtonProfile();
  /// Whether nothing else is shown in the same place. Otherwise the button is hidden.
  virtual bool isPlaceFree() const { return true; }

 private:
  void update();
};

/// Tells the player that friends were here. It comes up from below, and after some seconds the icon replaces it.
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

/// The small button that replaces the alarm.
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
