#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/Callback.h"
#include "engine/Geometry.h"
#include "engine/GpuTexture.h"
#include "engine/Pixels.h"

struct CroppedPicture;

/// A picture that can be drawn. It has two pixels per point, so 100 pixels are 50 points wide.
class Texture : public Ref {
 public:
  /// Where the picture is needed: on the screen, or only in memory. Textures in memory can't be drawn directly, but a
  /// Collage can combine them into a new picture.
  enum class Storage { screen, memory };

  /// If the surface (the window's drawing area) is lost, the picture is read again from `file`. Without a file, a
  /// copy of the pixels is kept.
  explicit Texture(Pixels pixels, std::string file = "", Storage storage = Storage::screen);
  /// The picture is only decoded when it is needed, because a screen also loads pictures that may never come into
  /// view, such as those at the end of a long list.
  explicit Texture(EncodedPicture picture);
  /// `paint` creates the picture when it is needed, which can happen more than once. It can be called on any thread.
  Texture(int width, int height, std::function<Pixels()> paint);
  ~Texture() override;

  int pixelWidth() const { return width_; }
  int pixelHeight() const { return height_; }
  Size size() const { return {width_ / pixelsPerPoint, height_ / pixelsPerPoint}; }

  /// Empty if the texture is for Storage::screen and comes from a file, because no copy of the pixels is kept.
  const Pixels& pixels();
  /// Returns a part of the picture without the transparent area around it. Only for Storage::memory.
  const CroppedPicture& crop(const Rect& part);

  /// Replaces the picture without keeping a copy of the pixels. If gpuTexture() returns null later, the caller has to
  /// call this again.
  void replacePicture(const Pixels& pixels);
  /// Loads the picture again after the surface was lost.
  void reload();
  /// Has to be called for all textures after the surface was lost, before the first reload().
  void dropGpuTexture() { gpuTexture_ = nullptr; }
  /// The renderer's copy, or null if there is nothing to draw. The first call can be slow, because it waits until the
  /// picture is decoded and copies it.
  const GpuTexture* gpuTexture() const {
    if (decoding_) finishDecoding();
    return gpuTexture_.get();
  }

  /// Begins to decode or paint the picture on a background thread, so that this doesn't delay the first frame that
  /// draws it.
  void preload() const;
  /// Whether the picture is already decoded or painted.
  bool isReady() const;

  /// Of the textures that only the cache holds, those that were marked last are kept longest.
  void markAsUsed();
  /// Counts up over all textures: the texture with the highest number was used last.
  int64_t lastUseNumber() const { return lastUseNumber_; }

 private:
  class Decoding;

  void finishDecoding() const;

  std::string file_;
  std::function<Pixels()> paint_;
  Storage storage_;
  Pixels pixels_;
  int width_;
  int height_;
  mutable GpuTexturePtr gpuTexture_;
  std::vector<std::unique_ptr<const CroppedPicture>> croppedPictures_;  // the results of crop()
  mutable std::shared_ptr<Decoding> decoding_;                          // null once the renderer has the picture
  int64_t lastUseNumber_ = 0;
};

/// A cache of textures. The key is the name of the image file. A texture can be removed while sprites still show it.
namespace textures {

/// From now on, `report` is called on the main thread for each requested file that can't be read.
void setUnreadableFileCallback(std::function<void(const std::string& file)> report);

/// Returns the texture from the cache, or reads the file. Returns null if it can't be read.
Texture* load(const std::string& file);
/// Returns null if the texture isn't in the cache.
Texture* find(const std::string& name);
/// Reads the file on another thread, then calls back with the texture, or with null.
void loadInBackground(const std::string& file, Callback<Texture*> onLoaded,
                      Texture::Storage storage = Texture::Storage::screen);
/// Creates a texture and puts it into the cache under this name. An older one is replaced.
Texture* add(const std::string& name, Pixels pixels);

void remove(const std::string& name);
void remove(Texture* texture);
/// Call this when a texture is no longer shown but may soon be needed again. It stays in the cache until later calls
/// for other textures need the space.
void keepForReuse(Texture* texture);
/// Removes textures that only the cache holds. The most recently used ones stay, as they may be needed again soon.
void removeUnused();
void removeAll();
/// Loads all textures again after the surface was lost, including those that aren't in the cache.
void reloadAll();

}  // namespace textures
