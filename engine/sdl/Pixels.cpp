#include "engine/Pixels.h"

#include <SDL_image.h>
#include <zlib.h>

#include <algorithm>
#include <cstdio>
#include <fstream>
#include <memory>
#include <string_view>
#include <utility>

#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/sdl/Memory.h"

namespace {

using Surface = std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)>;

Surface toSurface(const Pixels& pixels) {
  return {SDL_CreateRGBSurfaceWithFormatFrom(const_cast<uint8_t*>(pixels.rgba.data()), pixels.width, pixels.height,
                                             32, pixels.width * 4, SDL_PIXELFORMAT_RGBA32),
          SDL_FreeSurface};
}

/// Draws the picture on a black background, because a JPEG has no opacity.
Pixels withBlackBackground(Pixels pixels) {
  for (size_t i = 0; i < pixels.rgba.size(); i += 4) {
    for (size_t channel = i; channel < i + 3; ++channel)
      pixels.rgba[channel] = static_cast<uint8_t>(pixels.rgba[channel] * pixels.rgba[i + 3] / 255);
    pixels.rgba[i + 3] = 255;
  }
  return pixels;
}

/// Gives a transparent pixel the colour of a neighbour that isn't transparent.
void copyNeighbourColor(Pixels& pixels, int x, int y) {
  for (const auto& [dx, dy] : {std::pair{-1, 0}, {1, 0}, {0, -1}, {0, 1}, {-1, -1}, {1, -1}, {-1, 1}, {1, 1}}) {
    if (x + dx < 0 || x + dx >= pixels.width || y + dy < 0 || y + dy >= pixels.height) continue;
    const uint8_t* neighbour = pixels.at(x + dx, y + dy);
    if (neighbour[3] == 0) continue;
    std::copy_n(neighbour, 3, pixels.at(x, y));
    return;
  }
}

/// Reads a number of `length` bytes, beginning with its highest byte.
unsigned numberAt(std::string_view bytes, size_t start, size_t length) {
  unsigned number = 0;
  for (const char c : bytes.substr(std::min(start, bytes.size()), length))
    number = number << 8 | static_cast<uint8_t>(c);
  return number;
}

bool isPng(std::string_view bytes) { return bytes.starts_with("\x89PNG"); }

struct PictureSize {
  unsigned width;
  unsigned height;
};

/// Returns nullopt if the file is damaged or its end is missing. The library might never stop reading such a file. A
/// PNG consists of chunks: the first one contains the size, the last one is called "IEND".
std::optional<PictureSize> readPngSize(std::string_view bytes) {
  constexpr size_t signatureLength = 8;
  constexpr size_t bytesAroundContent = 12;  // the length and the name before it, the checksum after it
  constexpr size_t widthStart = 16, heightStart = 20;
  for (size_t chunkStart = signatureLength; chunkStart + bytesAroundContent <= bytes.size();) {
    const size_t length = numberAt(bytes, chunkStart, 4);
    const std::string_view checkedBytes = bytes.substr(chunkStart + 4, 4 + length);  // the chunk's name and content
    // Chunks whose names begin with a capital letter are required to decode the picture.
    const bool isRequired = checkedBytes[0] >= 'A' && checkedBytes[0] <= 'Z';
    const auto checksum = crc32_z(0, reinterpret_cast<const Bytef*>(checkedBytes.data()), checkedBytes.size());
    if (isRequired && checksum != numberAt(bytes, chunkStart + 8 + length, 4)) return {};
    const bool isLastChunk = checkedBytes == "IEND";
    if (isLastChunk) return PictureSize{numberAt(bytes, widthStart, 4), numberAt(bytes, heightStart, 4)};
    chunkStart += bytesAroundContent + length;
  }
  return {};
}

/// A JPEG consists of segments. Each begins with the byte 0xFF, a marker (the number of its kind) and its length. The
/// size of the picture is in the first segment that begins a picture.
std::optional<PictureSize> readJpegSize(std::string_view bytes) {
  constexpr size_t signatureLength = 2, bytesUpToWidth = 9;
  for (size_t segmentStart = signatureLength;
       segmentStart + bytesUpToWidth <= bytes.size() && bytes[segmentStart] == '\xFF';) {
    const unsigned marker = numberAt(bytes, segmentStart + 1, 1);
    constexpr unsigned padding = 0xFF;
    if (marker == padding) {
      ++segmentStart;
      continue;
    }
    // These segments have no length, and can't come before a picture.
    if (marker < 0xC0 || (marker >= 0xD0 && marker <= 0xD9)) return {};
    // The markers from 0xC0 to 0xCF begin a picture, except for these three.
    const bool isException = marker == 0xC4 || marker == 0xC8 || marker == 0xCC;
    // The height is stored before the width.
    if (marker <= 0xCF && !isException)
      return PictureSize{numberAt(bytes, segmentStart + 7, 2), numberAt(bytes, segmentStart + 5, 2)};
    segmentStart += 2 + numberAt(bytes, segmentStart + 2, 2);
  }
  return {};
}

/// Returns the size of a picture from its PNG or JPEG file. Returns nullopt and writes a line to the log if the file
/// isn't readable or the picture is too large. `name` is for the log.
std::optional<PictureSize> readPictureSize(std::string_view bytes, const std::string& name,
                                           unsigned longestAllowedSide) {
  std::optional<PictureSize> size;
  if (isPng(bytes)) size = readPngSize(bytes);
  if (bytes.starts_with("\xFF\xD8")) size = readJpegSize(bytes);
  if (!size || size->width == 0 || size->height == 0) {
    logLine("image not readable: %s: neither a whole PNG nor a JPEG", name.c_str());
    return {};
  }
  if (std::max(size->width, size->height) > longestAllowedSide) {
    logLine("image too large: %s: %u x %u pixels", name.c_str(), size->width, size->height);
    return {};
  }
  return size;
}

Surface decodeToSurface(std::string_view bytes) {
  // The first call prepares the decoders. Otherwise several threads could prepare them at the same time.
  [[maybe_unused]] static const int decoders = IMG_Init(IMG_INIT_JPG | IMG_INIT_PNG);
  const std::unique_ptr<SDL_RWops, decltype(&SDL_FreeRW)> stream(
      SDL_RWFromConstMem(bytes.data(), static_cast<int>(bytes.size())), SDL_FreeRW);
  Surface decoded((isPng(bytes) ? IMG_LoadPNG_RW : IMG_LoadJPG_RW)(stream.get()), SDL_FreeSurface);
  if (!decoded || decoded->format->format == SDL_PIXELFORMAT_RGBA32) return decoded;
  return {SDL_ConvertSurfaceFormat(decoded.get(), SDL_PIXELFORMAT_RGBA32, 0), SDL_FreeSurface};
}

/// Decodes a picture that readPictureSize() has accepted. `name` is for the log.
std::optional<Pixels> decode(std::string_view bytes, const std::string& name) {
  const Surface rgba = decodeToSurface(bytes);
  if (!rgba) {
    logLine("image not readable: %s: %s", name.c_str(), SDL_GetError());
    return {};
  }
  Pixels pixels;
  pixels.width = rgba->w;
  pixels.height = rgba->h;
  pixels.rgba.reserve(size_t(rgba->w) * rgba->h * 4);
  useLargePages(pixels.rgba.data(), pixels.rgba.capacity());
  const auto* row = static_cast<const uint8_t*>(rgba->pixels);
  for (int y = 0; y < rgba->h; ++y, row += rgba->pitch) pixels.rgba.insert(pixels.rgba.end(), row, row + rgba->w * 4);
  pixels.colorTransparentPixels();
  return pixels;
}

/// Called by the encoders to write a part of the file. It is added to the string that save() has prepared.
size_t append(SDL_RWops* stream, const void* data, size_t size, size_t count) {
  static_cast<std::string*>(stream->hidden.unknown.data1)->append(static_cast<const char*>(data), size * count);
  return count;
}

/// Returns the current position. The encoders call this function as `seek`, but never change the position.
Sint64 tell(SDL_RWops* stream, Sint64 /*offset*/, int /*whence*/) {
  return static_cast<Sint64>(static_cast<std::string*>(stream->hidden.unknown.data1)->size());
}

/// Writes a picture to a file. `encode` writes the picture to a stream and returns 0 if it succeeds. The stream is in
/// memory and is copied to the file afterwards, because the encoders don't notice when the disk is full.
template <class Encode>
bool save(const std::string& diskPath, Encode encode) {
  std::string bytes;
  const std::unique_ptr<SDL_RWops, decltype(&SDL_FreeRW)> stream(SDL_AllocRW(), SDL_FreeRW);
  stream->write = append;
  stream->seek = tell;
  stream->hidden.unknown.data1 = &bytes;
  if (encode(stream.get()) == 0) {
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

void Pixels::colorTransparentPixels() {
  // Most transparent pixels only have transparent neighbours and can be left out. `columnOpacity` tells for each
  // column whether the pixel in this row, or the one above or below it, is visible. The first and the last element
  // stand for the empty columns beside the picture, so column x has the index x + 1.
  std::vector<uint8_t> columnOpacity(width + 2);
  for (int y = 0; y < height; ++y) {
    const int above = std::max(y - 1, 0), below = std::min(y + 1, height - 1);
    for (int x = 0; x < width; ++x) columnOpacity[x + 1] = at(x, above)[3] | at(x, y)[3] | at(x, below)[3];
    for (int x = 0; x < width; ++x)
      if (at(x, y)[3] == 0 && (columnOpacity[x] | columnOpacity[x + 1] | columnOpacity[x + 2]))
        copyNeighbourColor(*this, x, y);
  }
}

void Pixels::divideByOpacity() {
  for (size_t i = 0; i < rgba.size(); i += 4)
    if (const int opacity = rgba[i + 3]; opacity > 0 && opacity < 255)
      for (size_t channel = i; channel < i + 3; ++channel)
        rgba[channel] = static_cast<uint8_t>(std::min(rgba[channel] * 255 / opacity, 255));
}

std::optional<Pixels> Pixels::fromFile(const std::string& name) {
  const auto picture = EncodedPicture::read(name);
  return picture ? picture->decode() : std::nullopt;
}

std::optional<Pixels> Pixels::fromBytes(std::string_view bytes, const std::string& name,
                                        unsigned longestAllowedSide) {
  if (!readPictureSize(bytes, name, longestAllowedSide)) return {};
  return decode(bytes, name);
}

std::optional<EncodedPicture> EncodedPicture::read(const std::string& file) {
  auto bytes = files::read(file);
  if (!bytes) {
    logLine("image not found: %s", file.c_str());
    return {};
  }
  const auto size = readPictureSize(*bytes, file, Pixels::maxSide);
  if (!size) return {};
  return EncodedPicture{file, std::move(*bytes), static_cast<int>(size->width), static_cast<int>(size->height)};
}

std::optional<Pixels> EncodedPicture::decode() const { return ::decode(bytes, file); }

bool Pixels::savePng(const std::string& diskPath) const {
  return save(diskPath, [this](SDL_RWops* stream) {
    return IMG_SavePNG_RW(toSurface(*this).get(), stream, /*closeStream=*/0);
  });
}

bool Pixels::saveJpeg(const std::string& diskPath) const {
  constexpr int quality = 90;
  return save(diskPath, [this](SDL_RWops* stream) {
    return IMG_SaveJPG_RW(toSurface(withBlackBackground(*this)).get(), stream, /*closeStream=*/0, quality);
  });
}
