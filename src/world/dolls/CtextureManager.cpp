#include "src/world/dolls/CtextureManager.h"

#include <algorithm>
#include <cstring>

#include "engine/Files.h"
#include "engine/Log.h"
#include "src/app/ZupUtility.h"
#include "src/world/people/People.h"

namespace {

/// An incomplete record at the end of the file is ignored.
template <class Record>
std::vector<Record> readRecords(const std::string& file) {
  const auto bytes = files::read(file);
  if (!bytes) logLine("the file %s with data for the dolls is missing", file.c_str());
  std::vector<Record> records(bytes ? bytes->size() / sizeof(Record) : 0);
  if (!records.empty()) std::memcpy(records.data(), bytes->data(), records.size() * sizeof(Record));
  return records;
}

std::string dataFilePath(const char* name) { return ZupUtility::getResourceFilePath("/Zupdata", name); }

std::vector<std::string> readSheetNames() {
  const std::string text = files::readText(dataFilePath("TEXTURENAME_BS.zup")).value_or("");
  std::vector<std::string> names;
  for (size_t begin = 0; begin < text.size();) {
    const size_t end = std::min(text.find('\n', begin), text.size());
    names.push_back(text.substr(begin, end - begin));
    begin = end + 1;
  }
  return names;
}

/// Several animation numbers that use the same record of the animation table. They are exceptions to the rule in
/// animationRecordIndex().
struct SharedRecord {
  int record;
  std::vector<int> animationNumbers;
};
const std::vector<SharedRecord>& sharedRecords() {
  static const std::vector<SharedRecord> shared{
      {18, {42, 47, 52, 72, 77, 82, 87, 92, 97}},
      {71, {302, 307, 317}},
      {80, {327, 332}},
      {84, {347}},
      {108, {467, 472, 477, 482, 487}},
      {114, {497}},
      {121, {537, 542, 547, 552, 587, 607, 612, 637, 642, 647, 652, 657, 662, 667, 672, 677, 707, 732, 737}},
      {173, {792}},
      {175, {802, 807, 812, 817, 842, 843, 844}}};
  return shared;
}

}  // namespace

/// The table contains all records for women, and then those for men.
int animationRecordIndex(int number, int sex) {
  constexpr int lastNumber = 844, recordsPerSex = 185;
  // Below this number, each animation has its own record. From this number on, every five numbers share one, except
  // for those in sharedRecords().
  constexpr int firstSharedNumber = 20;
  static const std::vector<int> recordNumbers = [] {
    std::vector<int> records(lastNumber + 1);
    for (int i = 0; i <= lastNumber; ++i)
      records[i] = i <= firstSharedNumber ? i : firstSharedNumber + (i - firstSharedNumber) / 5;
    for (const auto& [record, numbers] : sharedRecords())
      for (const int sharingNumber : numbers) records[sharingNumber] = record;
    return records;
  }();
  if (number < 0 || number > lastNumber) return -1;
  return recordNumbers[number] + (sex == people::woman ? 0 : recordsPerSex);
}

CtextureManager* CtextureManager::sharedCtextureManager() {
  static const auto& shared = *new Ptr<CtextureManager>([] {
    auto* manager = new CtextureManager;
    manager->loadZupData();
    return manager;
  }());
  return shared;
}

void CtextureManager::loadZupData() {
  animations_ = readRecords<dollFiles::RecordRange>(dataFilePath("ANIMATION_DATA_BS.zup"));
  frames_ = readRecords<dollFiles::RecordRange>(dataFilePath("FRAMEDATA_BS.zup"));
  offsets_ = readRecords<dollFiles::Offset>(dataFilePath("OFFSET_BS.zup"));
  pictures_ = readRecords<TextureInfo>(dataFilePath("TEXTUREINFO_BS.zup"));
  // This table comes with the application. The others are downloaded, so they are in another folder.
  layers_ = BackgroundValue<std::vector<Layer>>([] { return readRecords<Layer>("Zupdata/ANIDATA_LAYER_BS.zup"); });
  layers_.begin();
  feetPositions_.clear();
  picturesByKindAndType_.clear();
  for (const TextureInfo& picture : pictures_)
    picturesByKindAndType_.try_emplace(lookupKey(picture.kind, picture.type), &picture);
  sheets_.clear();
  for (const std::string& name : readSheetNames()) sheets_.push_back(new DollSheet(name + ".png"));
}

const CtextureManager::TextureInfo* CtextureManager::getTextureInfoByKindType(int kind, int type) const {
  const auto found = picturesByKindAndType_.find(lookupKey(kind, type));
  return found == picturesByKindAndType_.end() ? nullptr : found->second;
}

const CtextureManager::TextureInfo* CtextureManager::getTextureInfoBasePart(int part, int sex) const {
  constexpr int womansBody = -1, mansBody = -2;
  return getTextureInfoByKindType(part, sex == people::woman ? womansBody : mansBody);
}

int CtextureManager::frameCount(int animationIndex) const {
  const auto* record = findRecord(animations_, animationIndex);
  return record && findRecord(frames_, record->first) && findRecord(frames_, record->last)
             ? std::max(record->last - record->first + 1, 0)
             : 0;
}

std::pair<const dollFiles::Layer*, const dollFiles::Layer*> CtextureManager::layersOf(int animationIndex,
                                                                                      int frame) const {
  const auto* frameRecord =
      frame < frameCount(animationIndex) ? findRecord(frames_, animations_[animationIndex].first + frame) : nullptr;
  const std::vector<Layer>& layers = layers_.get();
  if (!frameRecord || !findRecord(layers, frameRecord->first) || !findRecord(layers, frameRecord->last) ||
      frameRecord->last < frameRecord->first)
    return {};
  return {&layers[frameRecord->first], &layers[frameRecord->last] + 1};
}

std::optional<Point> CtextureManager::feetPosition(int animationIndex) const {
  const auto [feet, isNew] = feetPositions_.try_emplace(animationIndex);
  if (isNew) feet->second = findLowestFeet(animationIndex);
  return feet->second;
}

std::optional<Point> CtextureManager::findLowestFeet(int animationIndex) const {
  constexpr int hipsPart = 10, nearFootPart = 6, farFootPart = 24;
  constexpr float minLegHeight = 13;  // from the hips to the feet of a person who stands, in pixels
  constexpr float minFeetY = 100;     // of a person who stands; y points down
  std::optional<Point> lowestFeet;
  bool isStanding = false;
  for (int frame = 0; frame < frameCount(animationIndex); ++frame) {
    const auto [first, end] = layersOf(animationIndex, frame);
    const auto findLayer = [&, first = first, end = end](int part) {
      return std::find_if(first, end, [=](const Layer& layer) { return layer.part == part; });
    };
    const Layer *nearFoot = findLayer(nearFootPart), *farFoot = findLayer(farFootPart),
                *hipsLayer = findLayer(hipsPart);
    if (nearFoot == end || farFoot == end || hipsLayer == end) continue;
    const Point feet{(nearFoot->x + farFoot->x) / 2, std::max(nearFoot->y, farFoot->y)};
    isStanding = isStanding || feet.y - hipsLayer->y > minLegHeight;
    if (!lowestFeet || feet.y > lowestFeet->y) lowestFeet = feet;
  }
  return isStanding && lowestFeet->y > minFeetY ? lowestFeet : std::nullopt;
}

Point CtextureManager::offsetOf(const TextureInfo& picture, int frame, int sex) const {
  const auto* offset = picture.offset >= 0 ? findRecord(offsets_, int64_t{picture.offset} + frame) : nullptr;
  if (!offset) return {};
  const auto& [womanX, womanY, manX, manY] = offset->xy;
  return sex == people::woman ? Point{womanX, womanY} : Point{manX, manY};
}

DollSheet* CtextureManager::sheetOf(const TextureInfo& picture) const {
  const auto* sheet = findRecord(sheets_, picture.sheet);
  return sheet ? sheet->get() : nullptr;
}
