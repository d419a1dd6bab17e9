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
#include "engine/Utf8.h"

namespace {

using Surface = std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)>;

/// Only one thread at a time may use the fonts.
std::mutex& fontMutex() {
  static auto& mutex = *new std::mutex;
  return mutex;
}

/// Returns the content of the font's file. Each file is read once and stays in memory, because an open font continues
/// to read from there.
const std::string& bytesOf(const std::string& fontFile) {
  static auto& files = *new std::map<std::string, std::string>;
  const auto known = files.find(fontFile);
  if (known != files.end()) return known->second;
  auto bytes = files::read(fontFile);
  if (!bytes) logLine("font not found: %s", fontFile.c_str());
  return files[fontFile] = std::move(bytes).value_or("");
}

/// Opens a font of the system, on a phone or a desktop. The font has to contain Korean letters, because the game's
/// texts are in Korean.
TTF_Font* openSystemFont(int fontSize) {
  constexpr std::array paths{"/system/fonts/NotoSansCJK-Regular.ttc",
                             "/system/fonts/NotoSansKR-Regular.otf",
                             "/system/fonts/NanumGothic.ttf",
                             "/system/fonts/DroidSansFallback.ttf",
                             "/usr/share/fonts/truetype/nanum/NanumGothic.ttf",
                             "/usr/share/fonts/opentype/noto/NotoSansCJK-Regular.ttc"};
  for (const char* path : paths)
    if (TTF_Font* font = TTF_OpenFont(path, fontSize)) return font;
  logLine("no system font found");
  return nullptr;
}

/// Returns the font in the file. If the file can't be used, this writes a line to the log and returns a font of the
/// system, or null if the system has none.
TTF_Font* findFont(const std::string& fontFile, float fontSize) {
  static auto& fonts = *new std::map<std::pair<std::string, int>, TTF_Font*>;
  const int roundedSize = std::max(1, static_cast<int>(std::lround(fontSize)));
  const auto [entry, isNew] = fonts.try_emplace({fontFile, roundedSize});
  if (!isNew) return entry->second;
  const std::string& bytes = bytesOf(fontFile);
  if (TTF_Init() != 0) return nullptr;  // only the first call initialises the library
  if (!bytes.empty()) {
    entry->second = TTF_OpenFontRW(SDL_RWFromConstMem(bytes.data(), static_cast<int>(bytes.size())), 1, roundedSize);
    if (!entry->second) logLine("font not readable: %s: %s", fontFile.c_str(), TTF_GetError());
  }
  if (!entry->second) entry->second = openSystemFont(roundedSize);
  return entry->second;
}

constexpr int emojiSize = 109;  // the only size that the emoji font has, because it consists of pictures

/// Returns null if the system has no such font.
TTF_Font* emojiFont() {
  static TTF_Font* const font = [] {
    TTF_Font* found = TTF_OpenFont("/system/fonts/NotoColorEmoji.ttf", emojiSize);
    return found ? found : TTF_OpenFont("/usr/share/fonts/truetype/noto/NotoColorEmoji.ttf", emojiSize);
  }();
  return font;
}

/// Part of a line: some text, or an emoji that the font doesn't have.
struct LinePart {
  std::string text;
  uint32_t emojiCode = 0;  // the emoji's Unicode number, or 0 if this part is text
};

std::vector<LinePart> splitAtEmojis(TTF_Font* font, const std::string& line) {
  const bool mayHaveEmoji = line.find_first_of("\xE2\xF0") != std::string::npos;  // the first bytes of emojis
  if (!mayHaveEmoji || !emojiFont()) return {{line}};
  // These invisible characters combine emojis or choose their style. They are left out.
  constexpr uint32_t joiner = 0x200D, emojiVariant = 0xFE0F;
  std::vector<LinePart> parts;
  for (size_t start = 0; start < line.size(); start += utf8::characterLength(line, start)) {
    const std::string character = line.substr(start, utf8::characterLength(line, start));
    const uint32_t code = utf8::characterAt(line, start);
    if (code == joiner || code == emojiVariant) continue;
    if (!TTF_GlyphIsProvided32(font, code) && TTF_GlyphIsProvided32(emojiFont(), code)) {
      parts.push_back({"", code});
      continue;
    }
    if (parts.empty() || parts.back().emojiCode) parts.push_back({});
    parts.back().text += character;
  }
  return parts;
}

/// Returns the width in pixels. An emoji is a square, as high as the highest letters.
int widthOf(TTF_Font* font, const LinePart& part) {
  int width = 0;
  if (part.emojiCode) return TTF_FontAscent(font);
  TTF_SizeUTF8(font, part.text.c_str(), &width, nullptr);
  return width;
}

int widthOf(TTF_Font* font, const std::vector<LinePart>& parts) {
  int width = 0;
  for (const LinePart& part : parts) width += widthOf(font, part);
  return width;
}

/// Draws the emoji in the colour of the text. The darker a part of the emoji is, the more opaque it becomes. `side`
/// is the width and height in pixels.
void drawEmoji(uint32_t code, Pixels& picture, int left, int top, int side) {
  const Surface emoji(TTF_RenderGlyph32_Blended(emojiFont(), code, {255, 255, 255, 255}), SDL_FreeSurface);
  if (!emoji) return;
  const auto opacityAt = [&](int x, int y) {
    const auto* row =
        reinterpret_cast<const uint32_t*>(static_cast<const uint8_t*>(emoji->pixels) + y * emoji->pitch);
    const uint32_t pixel = row[x];
    const uint32_t brightness = ((pixel >> 16 & 255) * 3 + (pixel >> 8 & 255) * 6 + (pixel & 255)) / 10;
    // Even white parts keep some opacity. Otherwise they could not be seen.
    return (pixel >> 24) * (300 - brightness) / 300;
  };
  for (int y = std::max(0, -top); y < side && top + y < picture.height; ++y) {
    for (int x = std::max(0, -left); x < side && left + x < picture.width; ++x) {
      // The emoji is made smaller: each pixel gets the average opacity of those that it replaces.
      uint32_t opacitySum = 0, count = 0;
      for (int emojiY = y * emoji->h / side; emojiY < (y + 1) * emoji->h / side; ++emojiY)
        for (int emojiX = x * emoji->w / side; emojiX < (x + 1) * emoji->w / side; ++emojiX, ++count)
          opacitySum += opacityAt(emojiX, emojiY);
      if (count) picture.at(left + x, top + y)[3] = static_cast<uint8_t>(opacitySum / count);
    }
  }
}

/// Copies the opacity of the letters into the picture. Parts of letters outside the picture are cut off.
void drawLetters(const SDL_Surface& letters, Pixels& picture, int left, int top) {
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

float fonts::textWidth(const std::string& fontFile, float fontSize, const std::string& line) {
  const std::lock_guard lock(fontMutex());
  TTF_Font* font = findFont(fontFile, fontSize);
  return font ? static_cast<float>(widthOf(font, splitAtEmojis(font, line))) : 0;
}

float fonts::lineHeight(const std::string& fontFile, float fontSize) {
  const std::lock_guard lock(fontMutex());
  TTF_Font* font = findFont(fontFile, fontSize);
  return font ? static_cast<float>(TTF_FontLineSkip(font)) : 0;
}

Pixels fonts::drawText(const std::string& fontFile, float fontSize, const std::vector<std::string>& lines,
                       Align align, Size pictureSize) {
  Pixels picture(static_cast<int>(std::ceil(pictureSize.width)), static_cast<int>(std::ceil(pictureSize.height)));
  // Everything is white but still transparent. Drawing text only changes the opacity.
  for (size_t i = 0; i < picture.rgba.size(); i += 4) std::fill_n(&picture.rgba[i], 3, 255);
  std::unique_lock lock(fontMutex());
  TTF_Font* font = findFont(fontFile, fontSize);
  if (!font) return picture;
  const auto lineHeight = static_cast<float>(TTF_FontLineSkip(font));
  float top = (pictureSize.height - lineHeight * lines.size()) / 2;
  for (const std::string& line : lines) {
    if (!lock) lock.lock();
    const std::vector<LinePart> parts = splitAtEmojis(font, line);
    int left = (picture.width - widthOf(font, parts)) * static_cast<int>(align) / 2;
    for (const LinePart& part : parts) {
      if (part.emojiCode) {
        drawEmoji(part.emojiCode, picture, left, static_cast<int>(top), widthOf(font, part));
      } else {
        const Surface letters(TTF_RenderUTF8_Blended(font, part.text.c_str(), {255, 255, 255, 255}), SDL_FreeSurface);
        // `letters` is null if the line is empty.
        if (letters) drawLetters(*letters, picture, left, static_cast<int>(top));
      }
      left += widthOf(font, part);
    }
    lock.unlock();  // so that other threads can use the fonts between two lines
    top += lineHeight;
  }
  return picture;
}
