#pragma once

#include <optional>
#include <string>

#include "engine/Node.h"
#include "src/world/people/OverHeads.h"

class GCharacter;
class Sprite;

/// A balloon over somebody's head: a picture of what he wants or thinks, or something that he says. It goes with him.
class CStateBalloon : public Node {
 public:
  CStateBalloon(GCharacter& person, const OverHeads::Balloon& balloon);

  /// Whether that is something that people tell one another. The player can do without it.
  static bool isTalk(const OverHeads::Balloon& balloon);
  /// Where somebody's words are, on the map.
  static Rect talkOver(const GCharacter& person);
  bool isOver(const GCharacter& person) const;
  const GCharacter* person() const;
  bool isTalk() const { return isTalk_; }

  /// Where it is on the map as long as nothing is in its way.
  Rect usualPlace() const;
  /// That far above it. Who has been seen already glides there.
  void rise(float height);

  /// Asked every two seconds: the second time its time is over, unless it stays.
  bool isLive();
  /// Whether there is nothing to show for its kind.
  bool isEmpty() const { return children().empty(); }

  void visit(Canvas& canvas, const Transform& parentToWindow) override;

 private:
  void showPicture(const OverHeads::Balloon& balloon);
  void showWish(const OverHeads::Balloon& balloon);
  void showTalk(const OverHeads::Balloon& balloon);
  void showMissingWork(const OverHeads::Balloon& balloon);
  Sprite* add(const std::string& picture, Point at, const char* folder = popupFolder);
  void write(const std::string& text, Point at, float size, bool isCentred);
  void follow();

  static constexpr char popupFolder[] = "UI_Resources/Image_UI_popup/";

  const Weak<GCharacter> person_;
  const bool stays_;
  const bool isTalk_;
  int life_ = 2;
  std::optional<float> height_;
};
