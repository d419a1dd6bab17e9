#pragma once

#include <cstddef>

#include "src/ui/UIBase.h"

/// At the foot of the own shop, which stays in front: what leads to the list of visitors.
class PopupVisitSign : public UIBase {
 public:
  void onEnter() override;

 protected:
  /// Makes its one button.
  void createControl(const SpriteResource& element) override;
  virtual void onButtonProfile();
  virtual bool hasRoom() const { return true; }

 private:
  void poll();
};

/// Rises from below for a while: friends were here. What is left of it then is the icon.
class PopupVisitAlarm : public PopupVisitSign {
 public:
  static PopupVisitAlarm* create() { return new PopupVisitAlarm; }

 protected:
  void createControl(const SpriteResource& element) override;
  void onButtonProfile() override;
  bool hasRoom() const override;

 private:
  PopupVisitAlarm();
  void changeToIcon();
};

class PopupVisitIcon : public PopupVisitSign {
 public:
  static PopupVisitIcon* create() { return new PopupVisitIcon; }

 private:
  PopupVisitIcon();
};

/// Who was here lately, and how many hearts he has left. A tap shows his card, from which the player can return the
/// visit.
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
