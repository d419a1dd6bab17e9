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

/// An animation, which consists of frames, or a frame, which consists of layers. `first` and `last` are the indices
/// of its frames in the table of frames, or of its layers in the table of layers.
struct RecordRange {
  int32_t unused = 0, first = 0, last = 0;
};

/// The picture of a body part, or of something that people wear. Its frames are side by side on a sheet.
struct TextureInfo {
  int32_t kind = 0;
  int32_t type = 0;   // number of the item; for a body part without clothes -1 (women) or -2 (men)
  int32_t sheet = 0;  // index of the sheet
  float width = 0, x = 0, y = 0;
  int32_t unused1 = 0;
  float height = 0;
  int32_t offset = 0;  // index of the first frame's Offset; -1 for none
  int32_t unused2 = 0;
  std::array<int32_t, 5> wornWith{};  // indices of other records that are worn together with this one; -1 for none
};

/// One part of a doll in one frame of an animation. Coordinates are pixels in an area of 100 x 125; y points down.
struct Layer {
  int32_t part = 0;
  int32_t frame = 0;  // counted from 1
  int32_t unused1 = 0;
  float rotation = 0;
  std::array<int32_t, 2> unused2{};
  float x = 0, y = 0;
  std::array<int32_t, 2> unused3{};
  float scaleX = 0, scaleY = 0;
  float opacity = 0;  // percent
  float flip = 0;     // -1 mirrors it
};

/// How far a part is drawn from its usual place, in pixels: x and y for women, then x and y for men.
struct Offset {
  std::array<float, 4> xy{};
};

}  // namespace dollFiles

/// The data for drawing dolls: the tables of their animations and pictures, and the sheets that contain the pictures.
class CtextureManager : public Ref {
 public:
  using TextureInfo = dollFiles::TextureInfo;
  using Layer = dollFiles::Layer;

  static CtextureManager* sharedCtextureManager();
  /// Reads the tables. Call this again when the files have changed.
  void loadZupData();

  // These return null if there is no such picture
  const TextureInfo* getTextureInfoByKindType(int kind, int type) const;
  const TextureInfo* getTextureInfoByIndex(int index) const { return findRecord(pictures_, index); }
  /// The picture of a body part without clothes.
  const TextureInfo* getTextureInfoBasePart(int part, int sex) const;

  /// The number of frames of an animation. Here and below, `animation` is an index from animationRecordIndex().
  int frameCount(int animation) const;
  /// The layers of one frame in drawing order: a pointer to the first, and one past the last.
  std::pair<const Layer*, const Layer*> layersOf(int animation, int frame) const;
  /// Where the feet touch the floor, in the coordinates of the layers. If the person jumps, it is where the jump
  /// ends. nullopt if the person sits or lies.
  std::optional<Point> feetPosition(int animation) const;
  /// How far this frame of a picture is drawn from its usual place, in pixels.
  Point offsetOf(const TextureInfo& picture, int frame, int sex) const;

  /// Null if the tables contain no sheet for the picture.
  DollSheet* sheetOf(const TextureInfo& picture) const;

 private:
  std::optional<Point> findLowestFeet(int animation) const;
  /// Returns null if there is no record with this index.
  template <class Record>
  static const Record* findRecord(const std::vector<Record>& records, int64_t index) {
    return index >= 0 && index < std::ssize(records) ? &records[static_cast<size_t>(index)] : nullptr;
  }

  std::vector<dollFiles::RecordRange> animations_, frames_;
  std::vector<dollFiles::Offset> offsets_;
  BackgroundValue<std::vector<Layer>> layers_;  // read on another thread, because it is by far the largest table
  mutable std::unordered_map<int, std::optional<Point>>
      feetPositions_;  // results of findLowestFeet() for each animation
  std::vector<TextureInfo> pictures_;
  static int64_t lookupKey(int kind, int type) { return int64_t{kind} << 32 | static_cast<uint32_t>(type); }
  /// The same pictures, sorted so that they are found quickly: dolls look up each of their parts in every frame.
  std::unordered_map<int64_t, const TextureInfo*> picturesByKindAndType_;
  std::vector<Ptr<DollSheet>> sheets_;  // a TextureInfo contains the index of its sheet
};

/// Returns the index of an animation in the table of animations, or -1 if there is none. `number` is the animation's
/// number, which all other classes use.
int animationRecordIndex(int number, int sex);
