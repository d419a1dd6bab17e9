#include "engine/Texture.h"

#include <algorithm>
#include <deque>
#include <functional>
#include <map>
#include <optional>
#include <unordered_set>

#include "engine/BackgroundValue.h"
#include "engine/Cutting.h"
#include "engine/MainThread.h"

namespace {

std::unordered_set<Texture*>& living() {
  static auto& textures = *new std::unordered_set<Texture*>;
  return textures;
}

std::map<std::string, Ptr<Texture>>& kept() {
  static auto& textures = *new std::map<std::string, Ptr<Texture>>;
  return textures;
}

Texture* keep(const std::string& name, Texture* texture) {
  texture->noteUse();
  kept()[name] = texture;
  return texture;
}

std::function<void(const std::string& file)>& unreadable() {
  static auto& report = *new std::function<void(const std::string& file)>;
  return report;
}

/// How many pixels all unused textures in the cache may have together: as many as 12 pictures of the size of the
/// screen.
constexpr int64_t mostUnusedPixels = 12 * 960 * 640;

int64_t pixelsOf(const Texture& texture) { return int64_t{texture.pixelWidth()} * texture.pixelHeight(); }

void tellUnreadable(const std::string& file) {
  if (unreadable()) unreadable()(file);
}

}  // namespace

/// Decodes or paints a picture. The result is nullopt if the picture is damaged.
class Texture::Decoding : public BackgroundValue<std::optional<Pixels>> {
 public:
  explicit Decoding(EncodedPicture picture)
      : BackgroundValue([picture = std::move(picture)] { return picture.decode(); }) {}
  explicit Decoding(std::function<Pixels()> paint) : BackgroundValue(std::move(paint)) {}
};

Texture::Texture(Pixels pixels, std::string file, Home home)
    : file_(std::move(file)),
      home_(home),
      pixels_(std::move(pixels)),
      width_(pixels_.width),
      height_(pixels_.height) {
  if (file_.empty()) pixels_.colorClearOnes();
  if (home_ == Home::screen) {
    gpuTexture_ = makeGpuTexture(pixels_);
    if (!file_.empty()) pixels_ = {};
  }
  living().insert(this);
}

Texture::Texture(EncodedPicture picture)
    : file_(picture.file),
      home_(Home::screen),
      width_(picture.width),
      height_(picture.height),
      decoding_(std::make_shared<Decoding>(std::move(picture))) {
  living().insert(this);
}

Texture::Texture(int width, int height, std::function<Pixels()> paint)
    : paint_(std::move(paint)),
      home_(Home::screen),
      width_(width),
      height_(height),
      decoding_(std::make_shared<Decoding>(paint_)) {
  living().insert(this);
}

Texture::~Texture() { living().erase(this); }

const Pixels& Texture::pixels() {
  if (paint_ && pixels_.rgba.empty()) pixels_ = paint_();
  return pixels_;
}

const Cutting& Texture::cut(const Rect& part) {
  const auto known = std::ranges::find(cuttings_, part, [](const auto& cutting) { return cutting->part; });
  return known != cuttings_.end() ? **known : *cuttings_.emplace_back(std::make_unique<Cutting>(pixels_, part));
}

void Texture::repaint(const Pixels& pixels) {
  width_ = pixels.width;
  height_ = pixels.height;
  gpuTexture_ = makeGpuTexture(pixels);
}

void Texture::reload() {
  if (home_ == Home::memory) return;
  if (paint_) {
    decoding_ = std::make_shared<Decoding>(paint_);
  } else if (file_.empty()) {
    gpuTexture_ = makeGpuTexture(pixels_);
  } else if (auto picture = EncodedPicture::read(file_)) {
    width_ = picture->width;
    height_ = picture->height;
    decoding_ = std::make_shared<Decoding>(std::move(*picture));
  }
}

void Texture::readAhead() const {
  if (decoding_) decoding_->begin();
}

bool Texture::isReady() const { return !decoding_ || decoding_->isReady(); }

void Texture::noteUse() {
  static int64_t uses = 0;
  lastUse_ = ++uses;
}

void Texture::show() const {
  const auto decoding = std::exchange(decoding_, nullptr);
  if (const auto& pixels = decoding->get()) gpuTexture_ = makeGpuTexture(*pixels);
  else runOnMain([file = file_] { tellUnreadable(file); });  // later, because this is called while drawing
}

void textures::onUnreadable(std::function<void(const std::string& file)> report) { unreadable() = std::move(report); }

Texture* textures::load(const std::string& file) {
  if (Texture* texture = find(file)) return texture;
  if (auto picture = EncodedPicture::read(file)) return keep(file, new Texture(std::move(*picture)));
  tellUnreadable(file);
  return nullptr;
}

Texture* textures::find(const std::string& name) {
  const auto texture = kept().find(name);
  if (texture == kept().end()) return nullptr;
  texture->second->noteUse();
  return texture->second;
}

void textures::loadInBackground(const std::string& file, Callback<Texture*> done, Texture::Home home) {
  if (const Ptr<Texture> known = find(file)) return runOnMain([known, done] { done(known.get()); });
  // Only the main thread may use the callback, because it refers to an engine object. So the other thread just gets a
  // number for it.
  static std::map<int, Callback<Texture*>> waiting;
  static int lastNumber = 0;
  const int number = ++lastNumber;
  waiting[number] = done;
  runInBackground([file, number, home] {
    runOnMain([file, number, home, pixels = Pixels::fromFile(file)]() mutable {
      Texture* texture = find(file);
      if (!texture && pixels) texture = keep(file, new Texture(std::move(*pixels), file, home));
      if (!texture) tellUnreadable(file);
      const auto callback = std::move(waiting.extract(number).mapped());
      callback(texture);
    });
  });
}

Texture* textures::add(const std::string& name, Pixels pixels) { return keep(name, new Texture(std::move(pixels))); }

void textures::remove(const std::string& name) { kept().erase(name); }

void textures::remove(Texture* texture) {
  std::erase_if(kept(), [&](const auto& entry) { return entry.second == texture; });
}

void textures::keepForReuse(Texture* texture) {
  static auto& aside = *new std::deque<Weak<Texture>>;  // the most recent one first
  std::erase_if(aside, [&](const Weak<Texture>& other) { return !other || other.get() == texture; });
  aside.push_front(texture);
  int64_t pixels = 0;
  for (const Weak<Texture>& other : aside) {
    pixels += pixelsOf(*other.get());
    const bool isUnused = other->holders() == 1;
    if (pixels > mostUnusedPixels && isUnused) remove(other.get());
  }
}

void textures::removeUnused() {
  std::vector<std::map<std::string, Ptr<Texture>>::iterator> unused;
  for (auto one = kept().begin(); one != kept().end(); ++one)
    if (one->second->holders() == 1) unused.push_back(one);
  std::ranges::sort(unused, std::greater(), [](const auto& one) { return one->second->lastUse(); });
  int64_t pixels = 0;
  for (const auto& one : unused)
    if ((pixels += pixelsOf(*one->second)) > mostUnusedPixels) kept().erase(one);
}

void textures::removeAll() { kept().clear(); }

void textures::reloadAll() {
  // All textures have to be lost before the first one is loaded again. Otherwise a new picture could be put on the
  // same page of the renderer as a lost one.
  for (Texture* texture : living()) texture->lose();
  for (Texture* texture : living()) texture->reload();
}
