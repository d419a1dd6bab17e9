#pragma once

#include <string>
#include <vector>

#include "engine/Texture.h"

/// Decodes pictures on a background thread before they are shown. They stay in memory while this object exists.
class PicturePreloader {
 public:
  /// Removes the pictures from the cache, except those that are also used elsewhere.
  ~PicturePreloader() {
    constexpr int holdersIfUnused = 2;  // only the cache and this object
    for (const auto& picture : pictures_)
      if (picture->holderCount() <= holdersIfUnused) textures::remove(picture);
  }

  void add(const std::string& file) {
    Texture* picture = textures::load(file);
    if (!picture) return;
    picture->preload();
    pictures_.push_back(picture);
  }

 private:
  std::vector<Ptr<Texture>> pictures_;
};
