#pragma once

#include "engine/Scene.h"
#include "src/ui/cUIButton.h"

class GameScene;
struct Confirmation;

/// A yes or no with a price: furnishing the shop, paying for more room, topping up when money is short. What each
/// number asks and does is a row of the table in PopupTwoButtonKinds.cpp.
class PopupTwoButton : public Layer {
 public:
  /// What is bought or sold: a furniture picture and its price.
  struct Item {
    int picture = -1;  // none
    int price = 0;
    int frames = 1;
    int frameMilliseconds = 0;
  };

  /// Shows it over the play scene. Null when there is no such kind.
  static PopupTwoButton* open(int kind, const Item& item);
  static PopupTwoButton* open(int kind) { return open(kind, Item{}); }

  void onEnter() override;
  int price() const { return item_.price; }

 private:
  PopupTwoButton(const Confirmation& kind, const Item& item);

  cUIButtonAction* addButton(const std::string& caption, Point at);
  Label* addLabel(const std::string& text, int fontSize, Color color, Point at, Point anchor = {0.5f, 0.5f});
  void addItem();
  void loopCheckTouched();
  void close(void (*act)(GameScene& play, int covered, int price));

  const Confirmation& kind_;
  const Item item_;
  Ptr<Sprite> window_;
  Ptr<Sprite> icon_;
  Ptr<cUIButtonAction> ok_;
  Ptr<cUIButtonAction> no_;
};
