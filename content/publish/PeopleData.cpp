#include "content/publish/PeopleData.h"

#include <array>
#include <cstdint>
#include <fstream>
#include <vector>

namespace {

/// The game's numbers are little-endian, as on every machine that builds it.
template <class Record>
void write(const std::filesystem::path& file, const std::vector<Record>& records) {
  std::ofstream(file, std::ios::binary)
      .write(reinterpret_cast<const char*>(records.data()),
             static_cast<std::streamsize>(records.size() * sizeof(Record)));
}

/// A number that nobody reads, the first part and the last one.
using Span = std::array<int32_t, 3>;

}  // namespace

void writePeopleData(const std::filesystem::path& folder) {
  std::filesystem::create_directories(folder);
  constexpr size_t animations = 370;
  write(folder / "ANIMATION_DATA_BS.zup", std::vector<Span>(animations, {0, 0, 0}));
  write(folder / "FRAMEDATA_BS.zup", std::vector<Span>{{0, 0, -1}});
  write(folder / "OFFSET_BS.zup", std::vector<std::array<float, 4>>(1));
  std::array<int32_t, 15> nothing{};
  nothing.fill(-1);
  write(folder / "TEXTUREINFO_BS.zup", std::vector{nothing});
  std::ofstream(folder / "TEXTURENAME_BS.zup") << '\n';
}
