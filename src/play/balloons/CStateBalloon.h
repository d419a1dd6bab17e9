#pragma once

#include <optional>
#include <string>

#include "engine/Node.h"
#include "src/world/people/PersonBalloons.h"

class GCharacter;
class Sprite;

/// A balloon over a person's head. It shows what the person wants, thinks or says, and follows the person.
class CStateBalloon : public Node {
 public:
  CStateBalloon(GCharacter& person, const PersonBalloons::Balloon& balloon);

  /// Whether the balloon is small talk, which the player needn't read.
  static bool isTalk(const PersonBalloons::Balloon& balloon);
  /// The area of the map where that person's small talk would appear.
  static Rect talkArea(const GCharacter& person);
  bool belongsTo(const GCharacter& person) const;
  const GCharacter* person() const;
  bool isTalk() const { return isTalk_; }

  /// The balloon's area on the map while it isn't moved up to make room for another balloon.
  Rect usualArea() const;
  /// Moves the balloon to that height above its usual place. If it is already visible, it glides there.
  void riseTo(float height);

  /// Called every two seconds. Returns false from the second call on, unless the balloon stays.
  bool isLive();
  /// Whether there is neither a picture nor a text for the balloon's kind.
  bool isEmpty() const { return children().empty(); }

  void drawWithChildren(Canvas& canvas, const Transform& parentToWindow) override;

 private:
  void showPicture(const PersonBalloons::Balloon& balloon);
  void showWish(const PersonBalloons::Balloon& balloon);
  void showTalk(const PersonBalloons::Balloon& balloon);
  /// Shows that a clerk has no work and waits for some.
  void showNeedForWork(const PersonBalloons::Balloon& balloon);
  Sprite* addPicture(const std::string& picture, Point picturePosition, const char* folder = popupFolder);
  void addText(const std::string& text, Point textPosition, float size, bool isCentred);
  void followPerson();

  static constexpr char popupFolder[] = "UI_Resources/Image_UI_popup/";

  const Weak<GCharacter> person_;
  const bool stays_;  // until it is removed; other balloons disappear after some seconds
  const bool isTalk_;
  int checksLeft_ = 2;                 // how many more calls of isLive() it takes until the balloon is removed
  std::optional<float> raisedPoints_;  // points above its usual place; nullopt before the first frame
};
