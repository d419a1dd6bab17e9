#include "engine/Fonts.h"

#include <SDL_ttf.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <map>
#include <memory>
#include <mutex>

#include "engine/Files.h"
#include "engine/Log.h"

namespace {

using Surface = std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)>;

/// A font is for one at a time.
std::mutex& mutex() {
  static auto& mutex = *new std::mutex;
  return mutex;
}

/// The file's bytes, read once: an open font goes on reading them.
const std::string& bytesOf(const std::string& fontFile) {
  static auto& files = *new std::map<std::string, std::string>;
  const auto known = files.find(fontFile);
  if (known != files.end()) return known->second;
  const auto bytes = files::read(fontFile);
  if (!bytes) logLine("font not found: %s", fontFile.c_str());
  return files[fontFile] = bytes.value_or("");
}

/// The machine's own, from the phone's to the desktop's: what has to be said when the game's font is missing is in
/// Korean too.
TTF_Font* openSystemFont(int pixels) {
  constexpr std::array places{"/system/fonts/NotoSansCJK-Regular.ttc",
                              "/system/fonts/NotoSansKR-Regular.otf",
                              "/system/fonts/NanumGothic.ttf",
                              "/system/fonts/DroidSansFallback.ttf",
                              "/usr/share/fonts/truetype/nanum/NanumGothic.ttf",
                              "/usr/share/fonts/opentype/noto/NotoSansCJK-Regular.ttc"};
  for (const char* place : places)
    if (TTF_Font* font = TTF_OpenFont(place, pixels)) return font;
  logLine("no system font found");
  return nullptr;
}

/// The system's, and a log line, when the file holds no font. Null when there is none either.
TTF_Font* find(const std::string& fontFile, float size) {
  static auto& fonts = *new std::map<std::pair<std::string, int>, TTF_Font*>;
  const int pixels = std::max(1, static_cast<int>(std::lround(size)));
  const auto [font, isNew] = fonts.try_emplace({fontFile, pixels});
  if (!isNew) return font->second;
  const std::string& bytes = bytesOf(fontFile);
  if (TTF_Init() != 0) return nullptr;
  if (!bytes.empty()) {
    font->second = TTF_OpenFontRW(SDL_RWFromConstMem(bytes.data(), static_cast<int>(bytes.size())), 1, pixels);
    if (!font->second) logLine("font not readable: %s: %s", fontFile.c_str(), TTF_GetError());
  }
  if (!font->second) font->second = openSystemFont(pixels);
  return font->second;
}

/// Lays the letters' opacity onto the picture, as far as it reaches.
void stamp(const SDL_Surface& letters, Pixels& picture, int left, int top) {
  for (int y = std::max(0, -top); y < letters.h && top + y < picture.height; ++y) {
    const auto* row =
        reinterpret_cast<const uint32_t*>(static_cast<const uint8_t*>(letters.pixels) + y * letters.pitch);
    for (int x = std::max(0, -left); x < letters.w && left + x < picture.width; ++x) {
      uint8_t& opacity = picture.at(left + x, top + y)[3];
      opacity = std::max(opacity, static_cast<uint8_t>(row[x] >> 24));
    }
  }
}

}  // namespace

float fonts::width(const std::string& fontFile, float size, const std::string& line) {
  const std::lock_guard lock(mutex());
  TTF_Font* font = find(fontFile, size);
  int width = 0;
  if (font) TTF_SizeUTF8(font, line.c_str(), &width, nullptr);
  return static_cast<float>(width);
}

float fonts::lineHeight(const std::string& fontFile, float size) {
  const std::lock_guard lock(mutex());
  TTF_Font* font = find(fontFile, size);
  return font ? static_cast<float>(TTF_FontLineSkip(font)) : 0;
}

Pixels fonts::write(const std::string& fontFile, float size, const std::vector<std::string>& lines, Align align,
                    Size picture) {
  Pixels result(static_cast<int>(std::ceil(picture.width)), static_cast<int>(std::ceil(picture.height)));
  for (size_t i = 0; i < result.rgba.size(); i += 4) std::fill_n(&result.rgba[i], 3, 255);
  std::unique_lock lock(mutex());
  TTF_Font* font = find(fontFile, size);
  if (!font) return result;
  const auto height = static_cast<float>(TTF_FontLineSkip(font));
  float top = (picture.height - height * lines.size()) / 2;
  for (const std::string& line : lines) {
    if (!lock) lock.lock();
    const Surface letters(TTF_RenderUTF8_Blended(font, line.c_str(), {255, 255, 255, 255}), SDL_FreeSurface);
    lock.unlock();
    // An empty line has no letters.
    if (letters)
      stamp(*letters, result, (result.width - letters->w) * static_cast<int>(align) / 2, static_cast<int>(top));
    top += height;
  }
  return result;
}
