#pragma once

#include <string>

#include "tests/SampleShop.h"

/// A shop without a server, in which screens are opened to take pictures of them.
class Gallery {
 public:
  Gallery(const std::string& folder, const std::vector<int>& numbers);

  /// Returns the numbers from the command line, for example levels. If there are none, returns `defaults`.
  std::vector<int> numbersOr(const std::vector<int>& defaults) const;
  /// Gives the player this level, and the money, shop and staff that suit it.
  void prepareShop(int level);
  /// Plays some frames, because new people only become visible when their pictures are loaded.
  void letPeopleAppear();
  /// Waits `seconds`, so that animations come to an end, and saves a picture.
  void savePicture(const std::string& name, double seconds = 1);
  /// Saves a picture that was put together by the caller.
  void savePixels(const Pixels& picture, const std::string& name) const;
  /// Closes the message in front.
  void closePopup();
  /// Closes all screens and messages over the shop.
  void closeScreens();

  Stage stage;
  SampleShop shop;

 private:
  const std::vector<int> numbers_;
  const std::string folder_;
};

/// Writes a level with two digits, because files are sorted by their names.
std::string twoDigits(int level);

/// A part of the gallery, such as pictures of a screen with much, with little and with no content. Define it as a
/// constant outside of any function. Nothing else is needed:
///
///   const GallerySection options("options", [](Gallery& gallery) {
///     gallery.prepareShop(12);
///     Screen::open(inFront::options);
///     gallery.savePicture("all");
///   });
class GallerySection {
 public:
  GallerySection(const std::string& name, void (*takePictures)(Gallery& gallery));

  const std::string name;
  void (*const takePictures)(Gallery& gallery);
};
