#include "engine/Texture.h"

#include <algorithm>
#include <deque>
#include <functional>
#include <map>
#include <optional>
#include <unordered_set>

#include "engine/BackgroundValue.h"
#include "engine/CroppedPicture.h"
#include "engine/MainThread.h"

namespace {

/// Also contains the textures that aren't in the cache.
std::unordered_set<Texture*>& allTextures() {
  static auto& textures = *new std::unordered_set<Texture*>;
  return textures;
}

std::map<std::string, Ptr<Texture>>& cachedTextures() {
  static auto& textures = *new std::map<std::string, Ptr<Texture>>;
  return textures;
}

Texture* addToCache(const std::string& name, Texture* texture) {
  texture->markAsUsed();
  cachedTextures()[name] = texture;
  return texture;
}

std::function<void(const std::string& file)>& unreadableFileCallback() {
  static auto& report = *new std::function<void(const std::string& file)>;
  return report;
}

/// How many pixels all unused textures in the cache may have together: as many as 12 pictures of the size of the
/// screen.
constexpr int64_t maxUnusedPixels = 12 * 960 * 640;

int64_t pixelCount(const Texture& texture) { return int64_t{texture.pixelWidth()} * texture.pixelHeight(); }

void reportUnreadable(const std::string& file) {
  if (unreadableFileCallback()) unreadableFileCallback()(file);
}

}  // namespace

/// Decodes or paints a picture. The result is nullopt if the picture is damaged.
class Texture::Decoding : public BackgroundValue<std::optional<Pixels>> {
 public:
  explicit Decoding(EncodedPicture picture)
      : BackgroundValue([picture = std::move(picture)] { return picture.decode(); }) {}
  explicit Decoding(std::function<Pixels()> paint) : BackgroundValue(std::move(paint)) {}
};

Texture::Texture(Pixels pixels, std::string file, Storage storage)
    : file_(std::move(file)),
      storage_(storage),
      pixels_(std::move(pixels)),
      width_(pixels_.width),
      height_(pixels_.height) {
  if (file_.empty()) pixels_.colorTransparentPixels();  // for pictures from files this is already done
  if (storage_ == Storage::screen) {
    gpuTexture_ = makeGpuTexture(pixels_);
    if (!file_.empty()) pixels_ = {};
  }
  allTextures().insert(this);
}

Texture::Texture(EncodedPicture picture)
    : file_(picture.file),
      storage_(Storage::screen),
      width_(picture.width),
      height_(picture.height),
      decoding_(std::make_shared<Decoding>(std::move(picture))) {
  allTextures().insert(this);
}

Texture::Texture(int width, int height, std::function<Pixels()> paint)
    : paint_(std::move(paint)),
      storage_(Storage::screen),
      width_(width),
      height_(height),
      decoding_(std::make_shared<Decoding>(paint_)) {
  allTextures().insert(this);
}

Texture::~Texture() { allTextures().erase(this); }

const Pixels& Texture::pixels() {
  if (paint_ && pixels_.rgba.empty()) pixels_ = paint_();
  return pixels_;
}

const CroppedPicture& Texture::crop(const Rect& part) {
  const auto known =
      std::ranges::find(croppedPictures_, part, [](const auto& cropped) { return cropped->sourceArea; });
  return known != croppedPictures_.end()
             ? **known
             : *croppedPictures_.emplace_back(std::make_unique<CroppedPicture>(pixels_, part));
}

void Texture::replacePicture(const Pixels& pixels) {
  width_ = pixels.width;
  height_ = pixels.height;
  gpuTexture_ = makeGpuTexture(pixels);
}

void Texture::reload() {
  if (storage_ == Storage::memory) return;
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

void Texture::preload() const {
  if (decoding_) decoding_->begin();
}

bool Texture::isReady() const { return !decoding_ || decoding_->isReady(); }

void Texture::markAsUsed() {
  static int64_t useCount = 0;
  lastUseNumber_ = ++useCount;
}

void Texture::finishDecoding() const {
  const auto decoding = std::exchange(decoding_, nullptr);
  if (const auto& pixels = decoding->get()) gpuTexture_ = makeGpuTexture(*pixels);
  else runOnMain([file = file_] { reportUnreadable(file); });  // later, because this is called while drawing
}

void textures::setUnreadableFileCallback(std::function<void(const std::string& file)> report) {
  unreadableFileCallback() = std::move(report);
}

Texture* textures::load(const std::string& file) {
  if (Texture* texture = find(file)) return texture;
  if (auto picture = EncodedPicture::read(file)) return addToCache(file, new Texture(std::move(*picture)));
  reportUnreadable(file);
  return nullptr;
}

Texture* textures::find(const std::string& name) {
  const auto texture = cachedTextures().find(name);
  if (texture == cachedTextures().end()) return nullptr;
  texture->second->markAsUsed();
  return texture->second;
}

void textures::loadInBackground(const std::string& file, Callback<Texture*> onLoaded, Texture::Storage storage) {
  if (const Ptr<Texture> known = find(file)) return runOnMain([known, onLoaded] { onLoaded(known.get()); });
  // Only the main thread may use the callback, because it refers to an engine object. So the other thread just gets a
  // number for it.
  static std::map<int, Callback<Texture*>> callbacks;
  static int lastNumber = 0;
  const int number = ++lastNumber;
  callbacks[number] = onLoaded;
  runInBackground([file, number, storage] {
    runOnMain([file, number, storage, pixels = Pixels::fromFile(file)]() mutable {
      Texture* texture = find(file);
      if (!texture && pixels) texture = addToCache(file, new Texture(std::move(*pixels), file, storage));
      if (!texture) reportUnreadable(file);
      const auto callback = std::move(callbacks.extract(number).mapped());
      callback(texture);
    });
  });
}

Texture* textures::add(const std::string& name, Pixels pixels) {
  return addToCache(name, new Texture(std::move(pixels)));
}

void textures::remove(const std::string& name) { cachedTextures().erase(name); }

void textures::remove(Texture* texture) {
  std::erase_if(cachedTextures(), [&](const auto& entry) { return entry.second == texture; });
}

void textures::keepForReuse(Texture* texture) {
  // The textures for which this function was called, the most recent one first. A texture isn't removed from this
  // list when it is shown again.
  static auto& reusableTextures = *new std::deque<Weak<Texture>>;
  std::erase_if(reusableTextures, [&](const Weak<Texture>& other) { return !other || other.get() == texture; });
  reusableTextures.push_front(texture);
  // Textures that are shown again count, too: the more memory they need, the fewer unused ones are kept.
  int64_t totalPixels = 0;
  for (const Weak<Texture>& other : reusableTextures) {
    totalPixels += pixelCount(*other.get());
    const bool isUnused = other->holderCount() == 1;  // only the cache holds it
    if (totalPixels > maxUnusedPixels && isUnused) remove(other.get());
  }
}

void textures::removeUnused() {
  std::vector<std::map<std::string, Ptr<Texture>>::iterator> unused;
  for (auto entry = cachedTextures().begin(); entry != cachedTextures().end(); ++entry)
    if (entry->second->holderCount() == 1) unused.push_back(entry);
  std::ranges::sort(unused, std::greater(), [](const auto& entry) { return entry->second->lastUseNumber(); });
  int64_t totalPixels = 0;
  for (const auto& entry : unused)
    if ((totalPixels += pixelCount(*entry->second)) > maxUnusedPixels) cachedTextures().erase(entry);
}

void textures::removeAll() { cachedTextures().clear(); }

void textures::reloadAll() {
  // All lost pictures have to be dropped before the first one is loaded again. Otherwise the renderer, which combines
  // several small pictures into one large texture, could add a new picture to a lost texture.
  for (Texture* texture : allTextures()) texture->dropGpuTexture();
  for (Texture* texture : allTextures()) texture->reload();
}
