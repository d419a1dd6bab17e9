#include <gtest/gtest.h>

#include <algorithm>
#include <cstdlib>
#include <limits>

#include "engine/Actions.h"
#include "engine/CircularGauge.h"
#include "engine/Collage.h"
#include "engine/PaintedPicture.h"
#include "engine/Sprite.h"
#include "tests/Stage.h"

namespace {

constexpr Color red{255, 0, 0};
constexpr Color green{0, 255, 0};
constexpr Color blue{0, 0, 255};
constexpr Color black{0, 0, 0};

void expectColor(const Stage& stage, Point point, Color expected) {
  const Color actual = stage.colorAt(point);
  const auto near = [](int a, int b) { return std::abs(a - b) <= 3; };
  EXPECT_TRUE(near(actual.red, expected.red) && near(actual.green, expected.green) &&
              near(actual.blue, expected.blue))
      << "at " << point.x << ", " << point.y << ": " << int(actual.red) << " " << int(actual.green) << " "
      << int(actual.blue);
}

/// Red on the left, green on the right, 20 x 10 points.
Pixels twoColors() {
  Pixels pixels = Pixels(40, 20, red);
  const Pixels other = Pixels(20, 20, green);
  for (int y = 0; y < 20; ++y) std::copy_n(other.at(0, y), 20 * 4, pixels.at(20, y));
  return pixels;
}

class Draw : public testing::Test {
 protected:
  Sprite* addSprite(Pixels pixels, Point position, int z = 0) {
    auto* sprite = new Sprite(new Texture(std::move(pixels)));
    sprite->setPosition(position);
    stage.scene().addChild(sprite, z);
    return sprite;
  }

  Stage stage;
};

TEST_F(Draw, SpriteIsCentredOnItsPositionWithTwoPixelsPerPoint) {
  addSprite(twoColors(), {100, 100});
  expectColor(stage, {91, 96}, red);
  expectColor(stage, {109, 104}, green);
  expectColor(stage, {89, 100}, black);
  expectColor(stage, {100, 106}, black);
}

TEST_F(Draw, SpriteCanBeMirroredScaledAndRotated) {
  Sprite* sprite = addSprite(twoColors(), {100, 100});
  sprite->setFlipX(true);
  expectColor(stage, {95, 100}, green);
  sprite->setScale(-1, 1);
  expectColor(stage, {95, 100}, red);
  sprite->setFlipX(false);
  sprite->setScale(2);
  expectColor(stage, {82, 100}, red);
  sprite->setRotation(90);  // the left side goes up
  expectColor(stage, {100, 115}, red);
  expectColor(stage, {100, 85}, green);
}

TEST_F(Draw, ColourAndOpacityDoNotAffectChildren) {
  Sprite* sprite = addSprite(Pixels(40, 40, {200, 200, 200}), {100, 100});
  auto* child = new Sprite(new Texture(Pixels(8, 8, blue)));
  sprite->addChild(child);
  child->setPosition({10, 10});
  sprite->setColor({255, 0, 0});
  sprite->setOpacity(128);
  expectColor(stage, {92, 92}, {100, 0, 0});
  expectColor(stage, {100, 100}, blue);
  sprite->setVisible(false);
  expectColor(stage, {100, 100}, black);
}

TEST_F(Draw, ScaledSpriteShowsNoPixelsOfOtherTextures) {
  const Ptr<Texture> before = new Texture(Pixels(10, 10, green));
  Sprite* sprite = addSprite(Pixels(10, 10, red), {100, 100});
  const Ptr<Texture> after = new Texture(Pixels(10, 10, green));
  sprite->setScale(10);
  for (const Point edge : {Point{75.5f, 100}, {124, 100}, {100, 75.5f}, {100, 124}}) expectColor(stage, edge, red);
  expectColor(stage, {74, 100}, black);
}

TEST_F(Draw, ScaledSpriteHasNoDarkEdge) {
  constexpr Color white{255, 255, 255};
  addSprite(Pixels(200, 200, white), {100, 100});
  Pixels disc = Pixels(20, 20, white);
  for (int y = 0; y < 20; ++y) std::fill_n(disc.at(y, y), (20 - y) * 4, uint8_t{0});
  addSprite(std::move(disc), {100, 100})->setScale(4.3f);
  const Pixels picture = director::renderPicture();
  int darkest = 255;
  for (int x = 120; x < 280; ++x) darkest = std::min<int>(darkest, picture.at(x, 440)[0]);
  EXPECT_GT(darkest, 250);
}

TEST_F(Draw, NewTexturesDoNotOverwriteTexturesInUse) {
  Sprite* sprite = addSprite(Pixels(20, 20, red), {100, 100});
  addSprite(Pixels(20, 20, blue), {200, 100});
  sprite->setTexture(new Texture(Pixels(20, 20, green)));
  stage.frame();
  addSprite(Pixels(20, 20, {255, 255, 0}), {300, 100});
  expectColor(stage, {100, 100}, green);
  expectColor(stage, {200, 100}, blue);
  expectColor(stage, {300, 100}, {255, 255, 0});
}

TEST_F(Draw, AdditiveBlendingAddsColours) {
  addSprite(Pixels(40, 40, {100, 0, 0}), {100, 100});
  addSprite(Pixels(40, 40, {100, 50, 0}), {100, 100})->setBlend(Blend::add);
  expectColor(stage, {100, 100}, {200, 50, 0});
}

TEST_F(Draw, ChildrenWithNegativeZAreBehindTheirParent) {
  Sprite* sprite = addSprite(Pixels(40, 40, red), {100, 100});
  for (const auto& [z, color] : {std::pair(-1, green), std::pair(1, blue)}) {
    auto* child = new Sprite(new Texture(Pixels(20, 80, color)));
    child->setPosition({z < 0 ? 5.f : 15.f, 10});
    sprite->addChild(child, z);
  }
  expectColor(stage, {95, 100}, red);
  expectColor(stage, {95, 115}, green);
  expectColor(stage, {105, 100}, blue);
}

TEST_F(Draw, SpriteShowsOnlyItsTextureRect) {
  Sprite* sprite = addSprite(twoColors(), {100, 100});
  sprite->setAnchor({0, 0});
  sprite->setTextureRect({0, 0, 15, 10});
  EXPECT_EQ(sprite->size(), (Size{15, 10}));
  expectColor(stage, {105, 105}, red);
  expectColor(stage, {114, 105}, green);
  expectColor(stage, {116, 105}, black);
}

struct ClippingNode : Node {
  explicit ClippingNode(Rect pixels) : pixels(pixels) {}
  void drawWithChildren(Canvas& canvas, const Transform& parentToWindow) override {
    canvas.beginClip(pixels);
    Node::drawWithChildren(canvas, parentToWindow);
    canvas.endClip();
  }
  Rect pixels;
};

TEST_F(Draw, NestedClipsShowOnlyWhereTheyOverlap) {
  auto* outer = new ClippingNode({100, 100, 100, 100});
  auto* inner = new ClippingNode({150, 0, 400, 400});
  stage.scene().addChild(outer);
  outer->addChild(inner);
  auto* background = new Sprite(new Texture(Pixels(960, 640, red)));
  background->setPosition({240, 160});
  inner->addChild(background);
  expectColor(stage, {80, 80}, red);
  expectColor(stage, {60, 80}, black);
  expectColor(stage, {80, 45}, black);
  expectColor(stage, {120, 80}, black);
}

TEST_F(Draw, ClipMovesAndScalesWithItsNode) {
  struct List : Node {
    void drawWithChildren(Canvas& canvas, const Transform& parentToWindow) override {
      canvas.beginClip(size(), parentToWindow * toParent());
      Node::drawWithChildren(canvas, parentToWindow);
      canvas.endClip();
    }
  };
  auto* screen = new Node;
  stage.scene().addChild(screen);
  screen->setPosition({100, 50});
  auto* list = new List;
  list->setSize({40, 40});
  list->setPosition({10, 10});
  screen->addChild(list);
  list->addChild(new Sprite(new Texture(Pixels(960, 640, red))));
  expectColor(stage, {112, 62}, red);
  expectColor(stage, {148, 98}, red);
  expectColor(stage, {108, 62}, black);
  screen->setScale(0.5f);
  expectColor(stage, {106, 56}, red);
  expectColor(stage, {126, 76}, black);
}

TEST_F(Draw, ProgressTimerFillsClockwiseFromTheTop) {
  const Ptr<Texture> texture = textures::add("disc", Pixels(80, 80, red));
  CircularGauge* timer = CircularGauge::fromFile("disc");
  timer->setPosition({100, 100});
  stage.scene().addChild(timer);
  timer->run(actions::changePercentageTo(2, 100));
  stage.run(0.6);
  expectColor(stage, {105, 115}, red);
  expectColor(stage, {115, 95}, black);
  stage.run(0.9);
  expectColor(stage, {115, 85}, red);
  expectColor(stage, {85, 85}, red);
  expectColor(stage, {95, 115}, black);
  stage.run(0.6);
  expectColor(stage, {95, 115}, red);
}

TEST_F(Draw, RenderTextureShowsAndSavesWhatWasPaintedOnIt) {
  const Ptr<Sprite> translucent = new Sprite(new Texture(Pixels(20, 20, {200, 100, 0})));
  translucent->setPosition({5, 5});
  translucent->setOpacity(128);
  auto* picture = new PaintedPicture({20, 10});
  picture->begin();
  picture->paint(*translucent);
  picture->end();
  ASSERT_EQ(picture->sprite()->size(), (Size{20, 10}));
  picture->setPosition({100, 100});
  stage.scene().addChild(picture);
  expectColor(stage, {95, 100}, {100, 50, 0});
  expectColor(stage, {105, 100}, black);
  EXPECT_TRUE(picture->saveJpeg("/mnt/sdcard/DCIM/Prismelle/a.jpg"));
  const auto saved = Pixels::fromFile("/mnt/sdcard/DCIM/Prismelle/a.jpg");
  ASSERT_TRUE(saved);
  EXPECT_EQ(saved->width, 40);
}

/// Paints into its own picture each time it is drawn.
struct Painter : Node {
  void draw(Canvas&, const Transform&) override {
    picture->begin();
    picture->paint(*model);
    picture->end();
  }
  const Ptr<Sprite> model = new Sprite(new Texture(Pixels(40, 40, green)));
  const Ptr<PaintedPicture> picture = new PaintedPicture({10, 10});
};

TEST_F(Draw, PaintingARenderTextureWhileDrawingKeepsTheClip) {
  auto* clippingNode = new ClippingNode({100, 100, 100, 100});
  auto* painter = new Painter;
  auto* background = new Sprite(new Texture(Pixels(960, 640, red)));
  background->setPosition({240, 160});
  painter->picture->setPosition({60, 60});
  stage.scene().addChild(clippingNode);
  for (Node* child :
       {static_cast<Node*>(painter), static_cast<Node*>(background), static_cast<Node*>(painter->picture)})
    clippingNode->addChild(child);
  expectColor(stage, {90, 90}, red);
  expectColor(stage, {110, 90}, black);
  expectColor(stage, {60, 60}, green);
}

TEST_F(Draw, TooLargeTextureRectShowsNoOtherTexture) {
  Sprite* sprite = addSprite(Pixels(12, 20, red), {30, 100});
  const Ptr<Texture> neighbour = new Texture(Pixels(100, 20, green));
  sprite->setTextureRect({0, 0, 40, 10});
  expectColor(stage, {25, 100}, red);
  expectColor(stage, {48, 100}, red);
  sprite->setRotation(1);
  expectColor(stage, {48, 100}, red);
}

/// The picture of twoColors() with a transparent border. Together they have 30 x 20 points.
Pixels twoColorsWithBorder() {
  Pixels pixels(60, 40);
  const Pixels inner = twoColors();
  for (int y = 0; y < 20; ++y) std::copy_n(inner.at(0, y), 40 * 4, pixels.at(10, 10 + y));
  return pixels;
}

/// A collage of two pictures, one behind the other.
struct CollageNode : Node {
  CollageNode() {
    front.texture = new Texture(twoColorsWithBorder(), "", Texture::Storage::memory);
    front.textureArea = {0, 0, 60, 40};
    front.size = {30, 20};
  }
  void show() {
    Collage::Piece behind = front;
    behind.toCollage = behind.toCollage * Transform{1, 0, 0, 1, 0, 5};
    behind.color = {0, 255, 255};
    collage.setPieces({behind, front});
  }
  void draw(Canvas& canvas, const Transform& toWindow) override { collage.draw(canvas, toWindow); }

  Collage::Piece front;
  Collage collage;
};

TEST_F(Draw, CollageDrawsItsPiecesInTheirPlaces) {
  auto* collageNode = new CollageNode;
  stage.scene().addChild(collageNode);
  collageNode->setPosition({100, 100});
  for (const float scale : {1.f, 0.5f, 2.3f}) {
    const auto at = [&](float x, float y) { return Point{100 + x * scale, 100 + y * scale}; };
    collageNode->setScale(scale);
    collageNode->front.flipX = false;
    collageNode->show();
    expectColor(stage, at(8, 10), red);
    expectColor(stage, at(22, 10), green);
    expectColor(stage, at(8, 18), black);
    expectColor(stage, at(22, 18), green);
    expectColor(stage, at(8, 3), black);
    collageNode->front.flipX = true;
    collageNode->show();
    expectColor(stage, at(8, 10), green);
    expectColor(stage, at(22, 10), red);
  }
  collageNode->setRotation(90);  // the left side goes up
  expectColor(stage, {100 + 10 * 2.3f, 100 - 8 * 2.3f}, green);
}

TEST_F(Draw, ChangingACollageDoesNotAffectAnEqualOne) {
  auto* first = new CollageNode;
  auto* second = new CollageNode;
  second->front = first->front;
  first->setPosition({100, 100});
  second->setPosition({200, 100});
  for (CollageNode* collageNode : {first, second}) {
    stage.scene().addChild(collageNode);
    collageNode->show();
  }
  for (const bool areTexturesLost : {false, true}) {
    if (areTexturesLost) textures::reloadAll();
    expectColor(stage, {108, 110}, red);
    expectColor(stage, {208, 110}, red);
  }
  second->front.color = {0, 0, 0};
  second->show();
  expectColor(stage, {108, 110}, red);
  expectColor(stage, {208, 110}, black);
}

TEST_F(Draw, RotatedSpritesAndCollagesHaveSmoothEdges) {
  Sprite* sprite = addSprite(twoColorsWithBorder(), {60, 100});
  sprite->setAnchor({0, 0});
  auto* collageNode = new CollageNode;
  stage.scene().addChild(collageNode);
  collageNode->setPosition({100, 100});
  collageNode->show();
  for (Node* node : {static_cast<Node*>(sprite), static_cast<Node*>(collageNode)}) node->setRotation(-10);
  const Pixels picture = director::renderPicture();
  // Each of the ten columns crosses two edges of the red area. At a soft edge there are pixels with mixed colours.
  for (const int left : {132, 212}) {
    int mixedPixels = 0;
    for (int x = left; x < left + 10; ++x)
      for (int y = 380; y < 500; ++y) mixedPixels += picture.at(x, y)[0] > 20 && picture.at(x, y)[0] < 235;
    EXPECT_GE(mixedPixels, 16) << "in the columns from " << left;
  }
}

TEST_F(Draw, CollageAcceptsAnyTransform) {
  auto* collageNode = new CollageNode;
  stage.scene().addChild(collageNode);
  constexpr float values[] = {0, 1e-9f, 0.3f, 1e9f, -1e30f, std::numeric_limits<float>::quiet_NaN()};
  for (const float a : values)
    for (const float b : values)
      for (const float x : values) {
        collageNode->front.toCollage = {a, b, -b, a, x, 0};
        collageNode->collage.setPieces({collageNode->front});
        director::draw();
      }
  collageNode->collage.setPieces({});
  director::draw();
}

}  // namespace
