#include "engine/Pixels.h"

#include <SDL_image.h>

#include <algorithm>
#include <cstdio>
#include <fstream>
#include <memory>
#include <string_view>

#include "engine/Files.h"
#include "engine/Log.h"

namespace {

using Surface = std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)>;

Surface toSurface(const Pixels& pixels) {
  return {SDL_CreateRGBSurfaceWithFormatFrom(const_cast<uint8_t*>(pixels.rgba.data()), pixels.width, pixels.height,
                                             32, pixels.width * 4, SDL_PIXELFORMAT_RGBA32),
          SDL_FreeSurface};
}

/// The picture as it looks on black ground: a JPEG has no opacity.
Pixels onBlack(Pixels pixels) {
  for (size_t i = 0; i < pixels.rgba.size(); i += 4) {
    for (size_t channel = i; channel < i + 3; ++channel)
      pixels.rgba[channel] = static_cast<uint8_t>(pixels.rgba[channel] * pixels.rgba[i + 3] / 255);
    pixels.rgba[i + 3] = 255;
  }
  return pixels;
}

/// A PNG without its end: the library below may go on reading it for ever.
bool isCutOff(std::string_view bytes) {
  if (!bytes.starts_with("\x89PNG")) return false;
  constexpr size_t signature = 8;
  constexpr size_t aroundChunk = 12;  // its length and name before it, its checksum behind
  for (size_t at = signature; at + aroundChunk <= bytes.size();) {
    if (bytes.substr(at + 4, 4) == "IEND") return false;
    const auto* length = reinterpret_cast<const uint8_t*>(bytes.data() + at);
    at += aroundChunk + (size_t{length[0]} << 24 | length[1] << 16 | length[2] << 8 | length[3]);
  }
  return true;
}

size_t append(SDL_RWops* bytes, const void* data, size_t size, size_t count) {
  static_cast<std::string*>(bytes->hidden.unknown.data1)->append(static_cast<const char*>(data), size * count);
  return count;
}

/// Encoders ask where they are; none of them goes back.
Sint64 tell(SDL_RWops* bytes, Sint64 /*offset*/, int /*whence*/) {
  return static_cast<Sint64>(static_cast<std::string*>(bytes->hidden.unknown.data1)->size());
}

/// Encodes in memory first: the encoders do not notice when a disk is full.
template <class Encode>
bool save(const std::string& diskPath, Encode encode) {
  std::string bytes;
  const std::unique_ptr<SDL_RWops, decltype(&SDL_FreeRW)> encoded(SDL_AllocRW(), SDL_FreeRW);
  encoded->write = append;
  encoded->seek = tell;
  encoded->hidden.unknown.data1 = &bytes;
  if (encode(encoded.get()) == 0) {
    std::ofstream file(diskPath, std::ios::binary);
    file << bytes;
    file.close();
    if (file) return true;
    std::remove(diskPath.c_str());
  }
  logLine("picture not written: %s", diskPath.c_str());
  return false;
}

}  // namespace

Pixels::Pixels(int width, int height, Color color) : Pixels(width, height) {
  const uint8_t pixel[] = {color.red, color.green, color.blue, 255};
  for (size_t i = 0; i < rgba.size(); i += 4) std::copy_n(pixel, 4, &rgba[i]);
}

std::optional<Pixels> Pixels::fromFile(const std::string& name) {
  const auto bytes = files::read(name);
  if (!bytes) {
    logLine("image not found: %s", name.c_str());
    return {};
  }
  if (isCutOff(*bytes)) {
    logLine("image not readable: %s: its end is missing", name.c_str());
    return {};
  }
  const Surface read(IMG_Load_RW(SDL_RWFromConstMem(bytes->data(), static_cast<int>(bytes->size())), 1),
                     SDL_FreeSurface);
  const Surface rgba(read ? SDL_ConvertSurfaceFormat(read.get(), SDL_PIXELFORMAT_RGBA32, 0) : nullptr,
                     SDL_FreeSurface);
  if (!rgba) {
    logLine("image not readable: %s: %s", name.c_str(), SDL_GetError());
    return {};
  }
  Pixels pixels(rgba->w, rgba->h);
  const auto* row = static_cast<const uint8_t*>(rgba->pixels);
  for (int y = 0; y < rgba->h; ++y, row += rgba->pitch) std::copy_n(row, rgba->w * 4, pixels.at(0, y));
  return pixels;
}

bool Pixels::savePng(const std::string& diskPath) const {
  return save(diskPath, [this](SDL_RWops* to) { return IMG_SavePNG_RW(toSurface(*this).get(), to, 0); });
}

bool Pixels::saveJpeg(const std::string& diskPath) const {
  constexpr int quality = 90;
  return save(diskPath,
              [this](SDL_RWops* to) { return IMG_SaveJPG_RW(toSurface(onBlack(*this)).get(), to, 0, quality); });
}
