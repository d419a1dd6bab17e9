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
  static bool isSmallTalk(const PersonBalloons::Balloon& balloon);
  /// The area of the map where that person's small talk would appear.
  static Rect talkArea(const GCharacter& person);
  bool belongsTo(const GCharacter& person) const;
  const GCharacter* person() const;
  bool isSmallTalk() const { return isSmallTalk_; }

  /// The balloon's area on the map when riseTo() hasn't moved it up.
  Rect usualArea() const;
  /// Moves the balloon to that height above its usual place, to make room for another balloon. If it is already
  /// visible, it glides there.
  void riseTo(float height);

  /// Called every two seconds. Returns false when the balloon's time is over, which is at the second call. Balloons
  /// that stay until they are removed always return true.
  bool isLive();
  /// Whether there is neither a picture nor a text for the balloon's kind.
  bool isEmpty() const { return children().empty(); }

  void drawWithChildren(Canvas& canvas, const Transform& parentToWindow) override;

 private:
  void showPicture(const PersonBalloons::Balloon& balloon);
  void showWish(const PersonBalloons::Balloon& balloon);
  void showTalk(const PersonBalloons::Balloon& balloon);
  /// Shows that a clerk has no work, so that the player gives the clerk some.
  void showNeedForWork(const PersonBalloons::Balloon& balloon);
  Sprite* addPicture(const std::string& picture, Point picturePosition, const char* folder = popupFolder);
  void addText(const std::string& text, Point textPosition, float size, bool isCentred);
  void followPerson();

  static constexpr char popupFolder[] = "UI_Resources/Image_UI_popup/";

  const Weak<GCharacter> person_;
  const bool staysUntilRemoved_;  // stays until somebody removes it; other balloons disappear after some seconds
  const bool isSmallTalk_;
  int checksLeft_ = 2;                 // how many more calls of isLive() it takes until the balloon is removed
  std::optional<float> raisedPoints_;  // points above its usual place; nullopt before the first frame
};
