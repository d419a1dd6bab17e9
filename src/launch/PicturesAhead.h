#pragma once

#include <string>
#include <vector>

#include "engine/Texture.h"

/// Pictures that are decoded beside the game before somebody shows them. They stay as long as this does.
class PicturesAhead {
 public:
  /// What nobody has shown isn't kept.
  ~PicturesAhead() {
    constexpr int cacheAndThis = 2;
    for (const auto& picture : pictures_)
      if (picture->holders() <= cacheAndThis) textures::remove(picture);
  }

  void add(const std::string& file) {
    Texture* picture = textures::load(file);
    if (!picture) return;
    picture->readAhead();
    pictures_.push_back(picture);
  }

 private:
  std::vector<Ptr<Texture>> pictures_;
};
