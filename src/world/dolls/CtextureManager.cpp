#include "src/world/dolls/CtextureManager.h"

#include <algorithm>
#include <cstring>

#include "engine/Files.h"
#include "engine/Log.h"
#include "src/app/ZupUtility.h"
#include "src/world/people/People.h"

namespace {

/// Reads all records of a file. An incomplete record at the end is ignored. If the file is missing, the result is
/// empty.
template <class Record>
std::vector<Record> readRecords(const std::string& file) {
  const auto bytes = files::read(file);
  if (!bytes) logLine("the file %s with data for the dolls is missing", file.c_str());
  std::vector<Record> records(bytes ? bytes->size() / sizeof(Record) : 0);
  if (!records.empty()) std::memcpy(records.data(), bytes->data(), records.size() * sizeof(Record));
  return records;
}

std::string dataFilePath(const char* name) { return ZupUtility::getResourceFilePath("/Zupdata", name); }

std::vector<std::string> readNames() {
  const std::string text = files::readText(dataFilePath("TEXTURENAME_BS.zup")).value_or("");
  std::vector<std::string> names;
  for (size_t begin = 0; begin < text.size();) {
    const size_t end = std::min(text.find('\n', begin), text.size());
    names.push_back(text.substr(begin, end - begin));
    begin = end + 1;
  }
  return names;
}

/// Several animation numbers that use the same record.
struct SharedRecord {
  int record;
  std::vector<int> animationNumbers;
};
const std::vector<SharedRecord>& sharedAnimations() {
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

int animationRecord(int number, int sex) {
  constexpr int lastNumber = 844, recordsPerSex = 185;
  constexpr int lastWithOwnRecord = 20;  // above it, five numbers share a record
  static const std::vector<int> recordNumbers = [] {
    std::vector<int> records(lastNumber + 1);
    for (int i = 0; i <= lastNumber; ++i)
      records[i] = i <= lastWithOwnRecord ? i : lastWithOwnRecord + (i - lastWithOwnRecord) / 5;
    for (const auto& [record, numbers] : sharedAnimations())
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
  animations_ = readRecords<dollFiles::Span>(dataFilePath("ANIMATION_DATA_BS.zup"));
  frames_ = readRecords<dollFiles::Span>(dataFilePath("FRAMEDATA_BS.zup"));
  offsets_ = readRecords<dollFiles::Offset>(dataFilePath("OFFSET_BS.zup"));
  pictures_ = readRecords<TextureInfo>(dataFilePath("TEXTUREINFO_BS.zup"));
  layers_ = BackgroundValue<std::vector<Layer>>([] { return readRecords<Layer>("Zupdata/ANIDATA_LAYER_BS.zup"); });
  layers_.begin();
  feet_.clear();
  byKindAndType_.clear();
  for (const TextureInfo& picture : pictures_)
    byKindAndType_.try_emplace(keyOf(picture.kind, picture.type), &picture);
  sheets_.clear();
  for (const std::string& name : readNames()) sheets_.push_back(new DollSheet(name + ".png"));
}

const CtextureManager::TextureInfo* CtextureManager::getTextureInfoByKindType(int kind, int type) const {
  const auto found = byKindAndType_.find(keyOf(kind, type));
  return found == byKindAndType_.end() ? nullptr : found->second;
}

const CtextureManager::TextureInfo* CtextureManager::getTextureInfoBasePart(int part, int sex) const {
  return getTextureInfoByKindType(part, sex == people::woman ? -1 : -2);
}

int CtextureManager::frameCount(int animation) const {
  const auto* record = at(animations_, animation);
  return record && at(frames_, record->first) && at(frames_, record->last)
             ? std::max(record->last - record->first + 1, 0)
             : 0;
}

std::pair<const dollFiles::Layer*, const dollFiles::Layer*> CtextureManager::layersOf(int animation,
                                                                                      int frame) const {
  const auto* span = frame < frameCount(animation) ? at(frames_, animations_[animation].first + frame) : nullptr;
  const std::vector<Layer>& layers = layers_.get();
  if (!span || !at(layers, span->first) || !at(layers, span->last) || span->last < span->first) return {};
  return {&layers[span->first], &layers[span->last] + 1};
}

std::optional<Point> CtextureManager::feetPosition(int animation) const {
  const auto [feet, isNew] = feet_.try_emplace(animation);
  if (isNew) feet->second = findFeet(animation);
  return feet->second;
}

std::optional<Point> CtextureManager::findFeet(int animation) const {
  constexpr int hipsPart = 10, nearFootPart = 6, farFootPart = 24;
  constexpr float minLegHeight = 13;  // from the hips to the feet of a person who stands, in pixels
  constexpr float floorY = 100;       // the feet of a person who stands are below this y coordinate
  std::optional<Point> lowest;
  bool isStanding = false;
  for (int frame = 0; frame < frameCount(animation); ++frame) {
    const auto [first, end] = layersOf(animation, frame);
    const auto find = [&, first = first, end = end](int part) {
      return std::find_if(first, end, [=](const Layer& layer) { return layer.part == part; });
    };
    const Layer *nearFoot = find(nearFootPart), *otherFoot = find(farFootPart), *hipsLayer = find(hipsPart);
    if (nearFoot == end || otherFoot == end || hipsLayer == end) continue;
    const Point feet{(nearFoot->x + otherFoot->x) / 2, std::max(nearFoot->y, otherFoot->y)};
    isStanding = isStanding || feet.y - hipsLayer->y > minLegHeight;
    if (!lowest || feet.y > lowest->y) lowest = feet;
  }
  return isStanding && lowest->y > floorY ? lowest : std::nullopt;
}

Point CtextureManager::offsetOf(const TextureInfo& picture, int frame, int sex) const {
  const auto* offset = picture.offset >= 0 ? at(offsets_, int64_t{picture.offset} + frame) : nullptr;
  if (!offset) return {};
  const auto& [womanX, womanY, manX, manY] = offset->xy;
  return sex == people::woman ? Point{womanX, womanY} : Point{manX, manY};
}

DollSheet* CtextureManager::sheetOf(const TextureInfo& picture) const {
  const auto* sheet = at(sheets_, picture.sheet);
  return sheet ? sheet->get() : nullptr;
}
