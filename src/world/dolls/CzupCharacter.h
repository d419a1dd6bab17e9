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

/// A paper doll: the picture of a person on the map or on a screen, made of about twenty parts.
///
///   Ptr<CzupCharacter> doll = new CzupCharacter;
///   doll->readyToRender(sex, standing);  // for a screen, where the doll moves by itself
///   doll->setSetClothes({face, lips, hair, hat, top, bottom, shoes});
///   doll->setAnimation(cheering, right, once);
class CzupCharacter : public GameIsoSprite {
 public:
  /// The doll's slots that other classes need by name. In each slot the doll wears one item: a garment, hair, or a
  /// part of the face.
  enum Slot { face = 0, hair = 1, hat = 2, feet = 6, chest = 9, hips = 10, glasses = 12, mouth = 16 };
  static constexpr int slotCount = 29;
  using Items = std::array<int, slotCount>;  // the item that is worn in each slot, or 0
  /// Items for the face, lips, hair, hat, top, bottom and shoes.
  using Outfit = std::array<int, 7>;

  /// `person` is the person whom the doll shows, or null.
  explicit CzupCharacter(GameObject* person = nullptr);

  /// Sets the doll's sex. Call this before dressing the doll, because what it wears depends on its sex.
  void prepareForRendering(int sex);
  /// For dolls on a screen: sets the sex, starts the animation, and lets the doll move by itself.
  void readyToRender(int sex, int animation);

  // Clothes
  /// Converts pairs of a slot and an item. If there is no item for the mouth, it gets the same item as the face.
  static Items itemsFromRecord(const std::vector<std::pair<int, int>>& record);
  /// Puts on an outfit, and takes off everything else.
  void setSetClothes(const Outfit& outfit);
  /// Like setSetClothes(), but with the items for all slots.
  void setClothes(const Items& items);
  /// Puts on these clothes, and takes off everything else. If this device has no picture of an item, the doll gets
  /// another one of the same kind, except for hats and glasses.
  void dressLike(const Items& worn);
  void clothesAllOff();
  /// Puts on an item with all its parts, such as a shirt with its sleeves. Returns false if there is no such item.
  bool setClothesWithSubParts(int slot, int item);
  /// Takes off the item in that slot only, not the item's other parts.
  void removeClothesWithKind(int slot);
  /// Takes off the other parts of an item, such as the sleeves of a shirt, but not the item itself.
  void ItemRemoveWithKind(int slot);
  /// In spite of its name, returns whether the item covers the hips: a dress, a skirt or trousers.
  bool isOnepiece(int slot, int item) const;
  const Items& getClothesInfo() const { return items_; }
  /// Gives the doll one of several tanned skin colours, or the usual one.
  void setTanning(bool isTanned);

  // Movement
  enum Direction { left = -1, right = 1 };
  static constexpr int forever = -1;
  static constexpr int once = 0;  // the number of repetitions: 1 would play the animation twice
  /// Starts an animation. If it is already running in the same direction, it just continues. If the number is
  /// unknown, the doll stops moving.
  void setAnimation(int number, int direction = right, int repetitions = forever);
  /// The number of the animation; negative if the doll faces left.
  int getAnimation() const { return animation_; }
  /// Whether the animation has ended. Always true for an endless or unknown animation, so that people don't wait for
  /// its end.
  bool isAnimationFinished() const { return isFinished_; }
  /// The distance in points between a person's tile and the place where an animation shows the person. For example,
  /// somebody on a chair sits higher than the tile.
  static Point shiftOfAnimation(int animation, bool isMirrored);
  Point currentShift() const { return shiftOfAnimation(std::abs(animation_), isMirrored()); }
  /// The point on the floor where the person stands, relative to the doll's position; nullopt if the person sits or
  /// lies.
  std::optional<Point> feetPosition() const;
  /// False until the doll's first pictures are loaded.
  bool hasPictures() const { return !parts_.isEmpty(); }
  bool canBeSeen() const { return isVisible() && hasPictures(); }

  // Steps. In each step, the doll shows the next frame of its animation
  /// Adds up the time, and returns whether the next step is due. There is one every 0.055 seconds. `seconds` is the
  /// time since the last call.
  bool isStepDue(float seconds);
  void goOneFrame();
  /// Calls goOneFrame() if the next step is due. Dolls that were prepared with readyToRender() don't need it.
  void updateAniFrameByPopPup(float seconds);

  void drawWithChildren(Canvas& canvas, const Transform& parentToWindow) override;

 protected:
  void draw(Canvas& canvas, const Transform& toWindow) override;

 private:
  using Picture = dollFiles::TextureInfo;
  using Layer = dollFiles::Layer;

  class FrameBuilder;

  void startAnimation(int signedNumber);
  void wear(int slot, int item);
  bool isMirrored() const { return animation_ < 0; }
  bool isWoman() const { return sex_ == people::woman; }

  int sex_ = people::woman;
  Items items_{};
  Color skin_;

  static constexpr int noAnimation = 1 << 16;
  int animation_ = noAnimation;  // negative if the doll faces left
  int animationRecordIndex_ = -1;
  int frame_ = 0;
  int repetitionsLeft_ = forever;
  bool isFinished_ = true;
  float secondsSinceStep_ = 0;
  /// The place of the head in the last frame that contained one. Hats and glasses are drawn there.
  std::optional<Layer> headLayer_;

  Collage parts_;
};
