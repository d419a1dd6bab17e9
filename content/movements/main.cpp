#include <array>
#include <cstdint>
#include <fstream>
#include <iostream>
#include <map>

#include "content/dolls/Wardrobe.h"
#include "content/movements/Movements.h"
#include "src/world/dolls/animationShift.h"

namespace {

namespace fs = std::filesystem;

// The records in the files that the game reads. src/world/dolls/CtextureManager.h describes them. Numbers are
// little-endian, like on all machines that build this.
using Span = std::array<int32_t, 3>;  // unused, index of the first one, index of the last one

union Field {
  int32_t number;
  float value;
};
using LayerRecord = std::array<Field, 14>;
using PictureRecord = std::array<Field, 15>;

template <class Record>
void write(const fs::path& file, const std::vector<Record>& records) {
  fs::create_directories(file.parent_path());
  std::ofstream stream(file, std::ios::binary);
  stream.write(reinterpret_cast<const char*>(records.data()), std::streamsize(records.size() * sizeof(Record)));
  if (!stream.flush()) throw std::runtime_error("Could not write " + file.string());
}

LayerRecord recordOf(const PlacedPart& part) {
  LayerRecord record{};
  record[0].number = part.part;
  record[1].number = part.frame;
  record[3].value = static_cast<float>(part.rotation);
  record[6].value = static_cast<float>(part.x);
  record[7].value = static_cast<float>(part.y);
  record[10].value = static_cast<float>(part.stretched.x / dolls::detail);
  record[11].value = static_cast<float>(part.stretched.y / dolls::detail);
  record[12].value = 100;
  record[13].value = part.isFlipped ? -1.f : 1.f;
  return record;
}

/// The tables with the animations, their frames and the layers of the frames. Frames that look the same share their
/// layers.
class Tables {
 public:
  void add(const Movement& movement, bool isWoman, int number) {
    const ::Point gap = animationShiftInPixels(number);
    const auto first = static_cast<int32_t>(frames.size());
    for (const Pose& pose : movement) frames.push_back(frameOf(layersOf(pose, isWoman, {gap.x, gap.y})));
    animations.push_back({0, first, static_cast<int32_t>(frames.size()) - 1});
  }

  std::vector<Span> animations, frames;
  std::vector<LayerRecord> layers;

 private:
  Span frameOf(const std::vector<PlacedPart>& parts) {
    std::string key;
    for (const PlacedPart& part : parts) {
      const LayerRecord record = recordOf(part);
      key.append(reinterpret_cast<const char*>(&record), sizeof record);
    }
    const auto [known, isNew] = known_.try_emplace(key, Span{0, static_cast<int32_t>(layers.size()), 0});
    if (isNew) {
      for (const PlacedPart& part : parts) layers.push_back(recordOf(part));
      known->second[2] = static_cast<int32_t>(layers.size()) - 1;
    }
    return known->second;
  }

  std::map<std::string, Span> known_;
};

void writePictures(const fs::path& folder) {
  // The index of each picture, by part and item number
  std::map<std::pair<int, int>, int32_t> numbers;
  for (const dolls::PartPicture& picture : dolls::wardrobe())
    if (!numbers.try_emplace({picture.kind, picture.type}, static_cast<int32_t>(numbers.size())).second)
      throw std::runtime_error(picture.sheet + ": another item has its number");

  std::vector<std::string> names;
  std::vector<PictureRecord> records;
  for (const dolls::PartPicture& picture : dolls::wardrobe()) {
    if (names.empty() || names.back() != picture.sheet) names.push_back(picture.sheet);
    PictureRecord record{};
    record[0].number = picture.kind;
    record[1].number = picture.type;
    record[2].number = static_cast<int32_t>(names.size()) - 1;
    record[3].value = static_cast<float>(picture.width);
    record[4].value = static_cast<float>(picture.x);
    record[5].value = static_cast<float>(picture.y);
    record[7].value = static_cast<float>(picture.height);
    record[8].number = -1;
    for (size_t i = 0; i < 5; ++i) record[10 + i].number = -1;
    for (size_t i = 0; i < picture.wornWith.size(); ++i) {
      const auto other = numbers.find(picture.wornWith[i]);
      if (other == numbers.end())
        throw std::runtime_error(picture.sheet + " is worn with " + std::to_string(picture.wornWith[i].second) +
                                 ", which is not there");
      record.at(10 + i).number = other->second;
    }
    records.push_back(record);
  }
  write(folder / "TEXTUREINFO_BS.zup", records);
  std::ofstream list(folder / "TEXTURENAME_BS.zup");
  for (const std::string& name : names) list << name << '\n';
  if (!list.flush()) throw std::runtime_error("Could not write the names of the pictures");
}

/// Converts a record number into an animation number. From record 20 on, only every fifth animation number has a
/// record.
int numberOf(int record) { return record <= 20 ? record : 20 + 5 * (record - 20); }

}  // namespace

/// make-movements MOVEMENTS FOLDER: writes the files by which the game draws and moves people. FOLDER gets a part for
/// the application's package and a part for the resource server.
int main(int count, char** arguments) try {
  if (count < 3) throw std::runtime_error("usage: make-movements MOVEMENTS FOLDER");
  const auto movements = readMovements(arguments[1]);
  const fs::path folder = arguments[2];
  constexpr int ofEachSex = 185, standing = 545;
  Tables tables;
  for (const bool isWoman : {true, false})
    for (int record = 0; record < ofEachSex; ++record) {
      const int number = numberOf(record);
      const auto movement = movements.find(number);
      tables.add(movement == movements.end() ? movements.at(standing) : movement->second, isWoman, number);
    }
  const fs::path served = folder / "server/Zupdata";
  write(served / "ANIMATION_DATA_BS.zup", tables.animations);
  write(served / "FRAMEDATA_BS.zup", tables.frames);
  write(served / "OFFSET_BS.zup", std::vector<std::array<float, 4>>(1));
  write(folder / "package/Zupdata/ANIDATA_LAYER_BS.zup", tables.layers);
  writePictures(served);
} catch (const std::exception& error) {
  std::cerr << error.what() << '\n';
  return 1;
}
