#include "engine/Frames.h"

#include <algorithm>
#include <map>

#include "engine/Plist.h"

namespace {

struct Sheet {
  Ptr<Texture> texture;
  std::map<std::string, Rect> frames;
};

/// All sheets added so far. The key is the name of the image file.
std::map<std::string, Sheet>& sheets() {
  static auto& sheets = *new std::map<std::string, Sheet>;
  return sheets;
}

}  // namespace

std::vector<Frame> frames::split(Texture* texture, int columns, int rows, int count) {
  constexpr int maxColumnsOrRows = 100;
  columns = std::clamp(columns, 1, maxColumnsOrRows);
  rows = std::clamp(rows, 1, maxColumnsOrRows);
  const int frameCount = count > 0 ? std::min(count, columns * rows) : columns * rows;
  if (!texture) return std::vector<Frame>(frameCount);
  std::vector<Frame> result;
  const int width = texture->pixelWidth() / columns;
  const int height = texture->pixelHeight() / rows;
  for (int i = 0; i < frameCount; ++i) {
    const Point corner{static_cast<float>(i % columns * width), static_cast<float>(i / columns * height)};
    result.push_back({texture, {corner.x, corner.y, static_cast<float>(width), static_cast<float>(height)}});
  }
  return result;
}

bool frames::addSheet(const std::string& plistFile) {
  const auto properties = readPlist(plistFile);
  if (!properties) return false;
  const std::string image = plistFile.substr(0, plistFile.rfind('/') + 1) + (*properties)["image"].text();
  Texture* texture = textures::load(image);
  if (!texture) return false;
  Sheet& sheet = sheets()[image];
  sheet.texture = texture;
  for (const auto& [name, area] : (*properties)["frames"].map()) {
    const auto number = [&area](const char* key) { return leadingNumber(area[key].text()); };
    sheet.frames[name] = {number("x"), number("y"), number("width"), number("height")};
  }
  return true;
}

Frame frames::find(const std::string& name) {
  for (const auto& [image, sheet] : sheets()) {
    const auto frame = sheet.frames.find(name);
    if (frame != sheet.frames.end()) return {sheet.texture, frame->second};
  }
  return {};
}

void frames::removeUnused() {
  std::erase_if(sheets(), [](const auto& entry) {
    const auto& [image, sheet] = entry;
    // The sheet itself holds its texture, and usually the texture cache does, too. If nobody else does, no sprite
    // uses the sheet.
    const int holdersExceptSprites = textures::find(image) == sheet.texture ? 2 : 1;
    return sheet.texture->holderCount() == holdersExceptSprites;
  });
}
