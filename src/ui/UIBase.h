#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/Fonts.h"
#include "src/ui/UIScript.h"
#include "src/ui/ZupBaseLayer.h"
#include "src/ui/cUIButton.h"
#include "src/ui/textColors.h"

class cZupSprite;

/// A screen whose layout comes from a script (UIScript.h). A subclass calls load(), usually in its constructor.
/// load() shows all pictures without an id. For each element with an id, it calls createControl(), which decides what
/// to create. features/options/GameSceneOptionNew.cpp is a short example.
///
/// While the screen is in front, it checks ("polls") once a frame whether a button was tapped. A subclass that
/// overrides onEnter() has to call UIBase::onEnter(), or pollButtons() once a frame.
class UIBase : public ZupBaseLayer {
 public:
  /// The z-order in front of all elements of the script.
  static constexpr int zAboveScript = 415;

  /// The buttons of a screen: the id of each button in the script, and the function of the screen that a tap calls.
  template <class T>
  using Buttons = std::map<std::string, void (T::*)()>;

  UIBase();

  void onEnter() override;
  bool touchBegan(const Touch&) override { return true; }

 protected:
  /// Returns false if the script can't be read.
  bool load(const std::string& script);
  virtual void createControl(const SpriteResource& /*element*/) {}

  // The functions below create the element with this id and add it to the screen. If the script has no such element,
  // they return null.
  /// The usual button. It grows around its middle while it is pressed.
  cUIButtonAction* addButton(const std::string& id, const ZupSpriteTouch::TapCallback& onTapped,
                             const std::string& caption = "", int fontSize = 11, Color color = textColors::caption,
                             int z = 50);
  /// An animated question mark. A tap on it opens the help for this screen, or calls `onTapped` if that is given.
  void addHelpButton(const std::string& id, const ZupSpriteTouch::TapCallback& onTapped = {});
  // Buttons that have no callback yet. The screen sets it with setCallback().
  /// A button that looks the same while it is pressed.
  cUIButton* createSpriteButton(const std::string& id, const std::string& caption = "", int fontSize = 10,
                                Color color = {}, int z = 0);
  /// Like the function above, but adds the button to `parent`.
  cUIButton* createSpriteButton(Node* parent, const std::string& id, const std::string& caption, int fontSize,
                                Color color);
  /// A button that grows while it is pressed.
  cUIButtonAction* createSpriteButtonAction(const std::string& id, const std::string& caption = "", int fontSize = 10,
                                            Color color = {}, int z = 0);
  /// A tab. UITabControl::addTab() sets its callback.
  cUIButtonTab* createSpriteTabButton(const std::string& id, const std::string& caption = "", int fontSize = 10,
                                      Color color = {});
  cZupSprite* createSprite(const std::string& id, int z = 0);
  /// The usual content of createControl(): creates a button if `buttons` contains the element, otherwise a picture.
  template <class T>
  void addControl(const SpriteResource& element, const Buttons<T>& buttons) {
    const auto button = buttons.find(element.id);
    if (button == buttons.end()) createSprite(element.id);
    else addButton(element.id, {static_cast<T*>(this), button->second});
  }
  /// Adds a button that isn't in the script.
  void addButton(cUIButton* button, int z) { addPolledButton(button, this, z); }
  /// Finds the first button that was tapped, and calls its function. Returns whether there was one.
  bool pollButtons();

  /// The screen's name, at its upper left corner.
  void addHeading(const std::string& screenName);

  // Labels. `pixelPosition` is in the pixels of the script, which are half a point wide.
  /// Adds a text. `pixelPosition` is the middle of its lower edge.
  Label* createDefaultTTF(const std::string& text, Point pixelPosition, int fontSize, Color color, int z = 0);
  /// Adds a text inside a box, whose size is in points. `pixelPosition` is where the text's lower edge meets the
  /// left side of the box, or the right side if the text is aligned to the right.
  Label* createDefaultTTF(const std::string& text, Size box, fonts::Align align, Point pixelPosition, int fontSize,
                          Color color);
  /// Like the function above, but adds the text to `parent`.
  Label* createSpriteChildTTF(Node* parent, const std::string& text, Size box, fonts::Align align,
                              Point pixelPosition, int fontSize, Color color);

  // Pictures and texts that aren't in the script. By default, they are in front of all elements of the script.
  // Positions are in points.
  Sprite* addPicture(const std::string& image, const std::string& folder, Point picturePosition,
                     int z = zAboveScript);
  Label* addText(const std::string& text, int fontSize, Color color, Point textPosition, Point anchor = {0.5f, 0.5f},
                 int z = zAboveScript);

  /// Returns the position of the script's element with this id, or (0, 0) if there is none.
  Point getPositionControl(const std::string& id) const;
  /// Changes the opacity of the screen's first picture, which is usually the background.
  void SetImageTrans(int opacity);

 private:
  void pollButtonsIfInFront();
  void openHelp();
  template <class Button>
  Button* addPolledButton(Button* button, Node* parent, int z);
  const SpriteResource* findElement(const std::string& id) const { return script_ ? script_->find(id) : nullptr; }

  const UIContiner* script_ = nullptr;
  std::vector<Ptr<cUIButton>> polledButtons_;
};
