#pragma once

#include <array>
#include <cstdlib>
#include <optional>
#include <utility>
#include <vector>

#include "engine/Collage.h"
#include "src/world/GameObject.h"
#include "src/world/dolls/CtextureManager.h"
#include "src/world/people/People.h"

/// A paper doll: a person drawn from some twenty parts, on the map as on a screen.
///
///   Ptr<CzupCharacter> doll = new CzupCharacter;
///   doll->readyToRender(sex, standing);           // on a screen it moves by itself
///   doll->setSetClothes({face, lips, hair, hat, top, bottom, shoes});
///   doll->setAnimation(cheering, right, once);
class CzupCharacter : public GameIsoSprite {
 public:
  /// The kinds of things to wear that others ask for.
  enum Slot { face = 0, hair = 1, hat = 2, feet = 6, chest = 9, hips = 10, glasses = 12, mouth = 16 };
  static constexpr int slots = 29;
  using Items = std::array<int, slots>;  // what is worn, by kind; 0 for nothing
  /// Face, lips, hair, hat, chest, hips, feet.
  using Outfit = std::array<int, 7>;

  /// A person on the map names whom he draws.
  explicit CzupCharacter(GameObject* person = nullptr);

  /// On the map: whoever moves him calls goOneFrame.
  void prepareForRendering(int sex);
  /// On a screen.
  void readyToRender(int sex, int animation);

  // Clothes
  /// As a clerk's record has them: by kind and item. A face comes with its mouth.
  static Items itemsIn(const std::vector<std::pair<int, int>>& record);
  void setSetClothes(const Outfit& outfit);
  void setClothes(const Items& items);
  /// In what somebody else wears, with all that belongs to it.
  void dressLike(const Items& worn);
  void clothesAllOff();
  /// With what belongs to it, sleeves to a shirt. False when there is no such thing.
  bool setClothesWithSubParts(int kind, int item);
  void removeClothesWithKind(int kind);
  /// Only what belongs to it.
  void ItemRemoveWithKind(int kind);
  bool isOnepiece(int kind, int item) const;
  const Items& getClothesInfo() const { return items_; }
  void setTanning(bool tanned);

  // Movement
  enum Direction { left = -1, right = 1 };
  static constexpr int forever = -1;
  static constexpr int once = 0;  // each more is one more pass
  /// Doesn't begin anew when it runs already, the same way round. A number that isn't known leaves him without one.
  void setAnimation(int number, int direction = right, int loops = forever);
  /// Below 0 to the left.
  int getAnimation() const { return animation_; }
  /// Whether an animation with an end has come to it. At once when there is none to wait for.
  bool isAnimationFinished() const { return isFinished_; }
  /// How far beside his place an animation wants him, and the one that runs.
  static Point gapOf(int animation, bool isMirrored);
  Point positionGap() const { return gapOf(std::abs(animation_), isMirrored()); }
  /// Where he stands, beside his position; nowhere while he sits or lies.
  std::optional<Point> standsAt() const;
  /// Not before his first pictures have been read. Until then nothing hangs over him either.
  bool isThere() const { return !parts_.isEmpty(); }
  bool canBeSeen() const { return isVisible() && isThere(); }

  // Steps
  /// Gathers time; true when his next step is due, 0.055 s after the last.
  bool isStepDue(float seconds);
  /// Shows the next picture of the animation.
  void goOneFrame();
  /// Both. A doll on a screen does so by itself.
  void updateAniFrameByPopPup(float seconds);

  void visit(Canvas& canvas, const Transform& parentToWindow) override;

 protected:
  void draw(Canvas& canvas, const Transform& toWindow) override;

 private:
  using Picture = dollFiles::TextureInfo;
  using Layer = dollFiles::Layer;

  /// Puts the parts together; false while a picture is on its way.
  class Assembly;

  void startAnimation(int number);
  void wear(int slot, int item);
  bool isMirrored() const { return animation_ < 0; }
  bool isWoman() const { return sex_ == people::woman; }

  int sex_ = people::woman;
  Items items_{};
  Color skin_;

  static constexpr int noAnimation = 1 << 16;
  int animation_ = noAnimation;  // below 0 to the left
  int record_ = -1;
  int frame_ = 0;
  int loops_ = forever;
  bool isFinished_ = true;
  float gathered_ = 0;
  std::optional<Layer> headPlace_;  // where hats and glasses are, as the last frame told

  Collage parts_;
};
