#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/Callback.h"
#include "engine/Geometry.h"
#include "engine/Pixels.h"
#include "engine/ScreenTexture.h"

struct Cutting;

/// A picture ready to be drawn: one of 100 pixels is 50 points wide.
class Texture : public Ref {
 public:
  /// A collage is made of pictures that stay in memory, and are never drawn themselves.
  enum class Home { screen, memory };

  /// `file` is where the picture can be read again when the surface was lost; without one its pixels are kept.
  explicit Texture(Pixels pixels, std::string file = "", Home home = Home::screen);
  /// Decoded when it is first drawn: most of what a screen is made of is never seen.
  explicit Texture(EncodedPicture picture);
  /// The same for a picture that is painted, on any thread, and anew whenever it is needed again.
  Texture(int width, int height, std::function<Pixels()> paint);
  ~Texture() override;

  int pixelWidth() const { return width_; }
  int pixelHeight() const { return height_; }
  Size size() const { return {width_ / pixelsPerPoint, height_ / pixelsPerPoint}; }

  /// What the texture was made of; empty when it can be read from its file again.
  const Pixels& pixels();
  /// A part of a picture in memory.
  const Cutting& cut(const Rect& part);

  /// For a picture whose pixels nobody keeps: when it is not on the screen any more, it wants to be painted again.
  void repaint(const Pixels& pixels);
  /// Hands the picture to the machine again.
  void reload();
  /// The machine has lost the picture.
  void lose() { onScreen_ = nullptr; }
  /// Null when there is nothing to draw.
  const ScreenTexture* onScreen() const {
    if (decoding_) show();
    return onScreen_.get();
  }

  /// Decodes or paints the picture on another thread, so that the frame that first draws it needn't.
  void readAhead() const;
  /// Whether nothing is left to decode.
  bool isReady() const;

  /// What was used last is kept longest once nobody holds it.
  void noteUse();
  int64_t lastUse() const { return lastUse_; }

 private:
  class Decoding;

  void show() const;

  std::string file_;
  std::function<Pixels()> paint_;
  Home home_;
  Pixels pixels_;
  int width_;
  int height_;
  mutable ScreenTexturePtr onScreen_;
  std::vector<std::unique_ptr<const Cutting>> cuttings_;  // each is cut once
  mutable std::shared_ptr<Decoding> decoding_;            // until it is drawn
  int64_t lastUse_ = 0;
};

/// Keeps textures by the name of their image file. Taking one out never hurts a sprite that still shows it.
namespace textures {

/// Told on the main thread of every file that was asked for and can't be read.
void onUnreadable(std::function<void(const std::string& file)> report);

/// Reads the file unless its texture is kept already; null when it cannot be read.
Texture* load(const std::string& file);
/// Null when it is not kept.
Texture* find(const std::string& name);
/// Reads the file on another thread, then calls back with the texture, or with null.
void loadInBackground(const std::string& file, Callback<Texture*> done, Texture::Home home = Texture::Home::screen);
/// Keeps a texture made of pixels under a name of the caller's, in place of an older one.
Texture* add(const std::string& name, Pixels pixels);

void remove(const std::string& name);
void remove(Texture* texture);
/// Nobody shows it just now. It stays for the next time, unless others have been put aside since that fill a memory
/// of some pictures as large as the screen.
void putAside(Texture* texture);
/// Takes out what nobody else holds, but for what was asked for last and may be needed again soon.
void removeUnused();
void removeAll();
/// The surface was lost: hands every living texture to the machine again, kept or not.
void reloadAll();

}  // namespace textures
