#pragma once

#include <array>
#include <cstdint>
#include <optional>
#include <unordered_map>
#include <utility>
#include <vector>

#include "engine/Ahead.h"
#include "src/world/dolls/DollSheet.h"

// The records of the doll files, as they lie there.
namespace dollFiles {

struct Span {
  int32_t unused = 0, first = 0, last = 0;
};

/// A picture of a part, or of something that can be worn: frames side by side on a sheet.
struct TextureInfo {
  int32_t kind = 0;
  int32_t type = 0;  // the item's number, or a bare body part: -1 a woman's, -2 a man's
  int32_t name = 0;
  float width = 0, x = 0, y = 0;
  int32_t unused1 = 0;
  float height = 0;
  int32_t offset = 0;
  int32_t unused2 = 0;
  std::array<int32_t, 5> wornWith{};  // further records, -1 for none
};

/// A part in a frame of an animation, in a space of 100 x 125 pixels, y down.
struct Layer {
  int32_t part = 0;
  int32_t frame = 0;  // from 1
  int32_t unused1 = 0;
  float rotation = 0;
  std::array<int32_t, 2> unused2{};
  float x = 0, y = 0;
  std::array<int32_t, 2> unused3{};
  float scaleX = 0, scaleY = 0;
  float opacity = 0;  // percent
  float flip = 0;     // -1 mirrors it
};

/// How far beside its place a part is drawn, for women and for men.
struct Offset {
  std::array<float, 4> xy{};
};

}  // namespace dollFiles

/// What dolls are made of: the tables of their movements and pictures, read once, and the sheets that are in use.
class CtextureManager : public Ref {
 public:
  using TextureInfo = dollFiles::TextureInfo;
  using Layer = dollFiles::Layer;

  static CtextureManager* sharedCtextureManager();
  /// Again: the files are new.
  void loadZupData();

  // Null when there is none
  const TextureInfo* getTextureInfoByKindType(int kind, int type) const;
  const TextureInfo* getTextureInfoByIndex(int index) const { return at(pictures_, index); }
  const TextureInfo* getTextureInfoBasePart(int part, int sex) const;

  /// How many frames an animation has.
  int framesOf(int animation) const;
  /// What one of them consists of, in drawing order.
  std::pair<const Layer*, const Layer*> layersOf(int animation, int frame) const;
  /// Where an animation has both feet on the floor, in the layers' space. Nowhere when they hang down from a seat or
  /// lie on a bed; who jumps comes down again.
  std::optional<Point> feetOnFloor(int animation) const;
  /// In pixels.
  Point offsetOf(const TextureInfo& picture, int frame, int sex) const;

  /// Null when the tables name none.
  DollSheet* sheetOf(const TextureInfo& picture) const;

 private:
  std::optional<Point> findFeet(int animation) const;
  template <class Record>
  static const Record* at(const std::vector<Record>& records, int64_t index) {
    return index >= 0 && index < std::ssize(records) ? &records[static_cast<size_t>(index)] : nullptr;
  }

  std::vector<dollFiles::Span> animations_, frames_;
  std::vector<dollFiles::Offset> offsets_;
  Ahead<std::vector<Layer>> layers_;                            // thirty times as much as all the others
  mutable std::unordered_map<int, std::optional<Point>> feet_;  // by animation, found when first asked for
  std::vector<TextureInfo> pictures_;
  static int64_t keyOf(int kind, int type) { return int64_t{kind} << 32 | static_cast<uint32_t>(type); }
  std::unordered_map<int64_t, const TextureInfo*> byKindAndType_;  // every doll asks for all its parts at every step
  std::vector<Ptr<DollSheet>> sheets_;                             // by name index
};

/// The record of an animation by the number that minds use; -1 for none.
int animationOf(int number, int sex);
