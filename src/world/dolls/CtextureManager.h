#pragma once

#include <array>
#include <cstdint>
#include <optional>
#include <unordered_map>
#include <utility>
#include <vector>

#include "engine/BackgroundValue.h"
#include "src/world/dolls/DollSheet.h"

// The records of the doll files, exactly as the files contain them
namespace dollFiles {

/// A record of the table of animations, or of the table of frames. An animation's record contains the indices of its
/// first and last frame. A frame's record contains the indices of its first and last layer.
struct RecordRange {
  int32_t unused = 0, first = 0, last = 0;
};

/// The picture of a body part, or of something that people wear or hold. Its frames are side by side on a sheet.
struct TextureInfo {
  int32_t kind = 0;               // the part of the doll (Layer::part)
  int32_t type = 0;               // number of the item; for a body part without clothes -1 (women) or -2 (men)
  int32_t sheet = 0;              // index of the sheet
  float width = 0, x = 0, y = 0;  // the first frame on the sheet, in pixels
  int32_t unused1 = 0;
  float height = 0;
  int32_t offset = 0;  // index of the first frame's Offset; -1 for none
  int32_t unused2 = 0;
  std::array<int32_t, 5> wornWith{};  // indices of other records that are worn together with this one; -1 for none
};

/// One part of a doll in one frame of an animation. Coordinates are pixels in an area of 100 x 125; y points down.
struct Layer {
  int32_t part = 0;   // a CzupCharacter::Slot, or a higher number for things in hands or over the head
  int32_t frame = 0;  // which frame of the part's picture is shown, counted from 1
  int32_t unused1 = 0;
  float rotation = 0;  // clockwise, in degrees
  std::array<int32_t, 2> unused2{};
  float x = 0, y = 0;
  std::array<int32_t, 2> unused3{};
  float scaleX = 0, scaleY = 0;
  float opacity = 0;  // percent
  float flip = 0;     // -1 if the part is mirrored
};

/// How far a part is drawn from its usual place, in pixels: x and y for women, then x and y for men.
struct Offset {
  std::array<float, 4> xy{};
};

}  // namespace dollFiles

/// The data for drawing dolls, the people's pictures that are put together from many parts. It consists of tables of
/// animations and pictures, and of sheets that contain the pictures.
class CtextureManager : public Ref {
 public:
  using TextureInfo = dollFiles::TextureInfo;
  using Layer = dollFiles::Layer;

  static CtextureManager* sharedCtextureManager();
  /// Reads the tables. Call this again when the files have changed.
  void loadZupData();

  // These functions return null if there is no such picture
  const TextureInfo* getTextureInfoByKindType(int kind, int type) const;
  const TextureInfo* getTextureInfoByIndex(int index) const { return findRecord(pictures_, index); }
  /// The picture of a body part without clothes.
  const TextureInfo* getTextureInfoBasePart(int part, int sex) const;

  // `animationIndex` is a result of animationRecordIndex()
  int frameCount(int animationIndex) const;
  /// The layers of one frame in drawing order: a pointer to the first layer, and a pointer behind the last one.
  std::pair<const Layer*, const Layer*> layersOf(int animationIndex, int frame) const;
  /// The lowest position of the feet during the animation, in the coordinates of the layers. That is where the person
  /// stands on the floor, even if the animation contains a jump. nullopt if the person sits or lies.
  std::optional<Point> feetPosition(int animationIndex) const;
  /// How far this frame of a picture is drawn from its usual place, in pixels.
  Point offsetOf(const TextureInfo& picture, int frame, int sex) const;

  /// The sheet that contains the picture, or null if there is none.
  DollSheet* sheetOf(const TextureInfo& picture) const;

 private:
  std::optional<Point> findLowestFeet(int animationIndex) const;
  template <class Record>
  static const Record* findRecord(const std::vector<Record>& records, int64_t index) {
    return index >= 0 && index < std::ssize(records) ? &records[static_cast<size_t>(index)] : nullptr;
  }

  std::vector<dollFiles::RecordRange> animations_, frames_;
  std::vector<dollFiles::Offset> offsets_;
  BackgroundValue<std::vector<Layer>> layers_;  // read on another thread, because it is by far the largest table
  /// Cached results of findLowestFeet().
  mutable std::unordered_map<int, std::optional<Point>> feetPositions_;
  std::vector<TextureInfo> pictures_;
  static int64_t lookupKey(int kind, int type) { return int64_t{kind} << 32 | static_cast<uint32_t>(type); }
  /// The same pictures by lookupKey(). Dolls look up each of their parts in every frame, so this has to be quick.
  std::unordered_map<int64_t, const TextureInfo*> picturesByKindAndType_;
  std::vector<Ptr<DollSheet>> sheets_;  // in the order of TextureInfo::sheet
};

/// Returns the index of an animation in the table of animations, or -1 if there is none. `number` is the animation's
/// number, which all other classes use.
int animationRecordIndex(int number, int sex);
