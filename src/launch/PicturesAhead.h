#pragma once

#include <string>
#include <vector>

#include "engine/Texture.h"

/// Pictures that are decoded beside the game before somebody shows them. They stay as long as this does.
class PicturesAhead {
 public:
  void add(const std::string& file) {
    Texture* picture = textures::load(file);
    if (!picture) return;
    picture->readAhead();
    pictures_.push_back(picture);
  }

 private:
  std::vector<Ptr<Texture>> pictures_;
};
