#include "src/net/DecodedReply.h"
#include "src/net/Request.h"
#include "src/net/ZupCallBack.h"
#include "tests/net/Packed.h"
#include "tools/bench/Comparison.h"

namespace {

struct Piece {
  int code;
  int x;
  int y;
  std::string name;
};

std::string writeWithRequest(const std::vector<Piece>& pieces) {
  JsonList shop;
  for (const Piece& piece : pieces) shop.addRow(piece.code, piece.x, piece.y, piece.name);
  return Request("bench").addList(shop).json();
}

std::string writeByAppending(const std::vector<Piece>& pieces) {
  std::string json = "{\"data\":[[";
  for (const Piece& piece : pieces) {
    if (json.back() == ']') json += ',';
    json += '[';
    json += std::to_string(piece.code);
    json += ',';
    json += std::to_string(piece.x);
    json += ',';
    json += std::to_string(piece.y);
    json += ",\"";
    json += piece.name;
    json += "\"]";
  }
  return json += "]],\"mode\":\"bench\",\"rdata\":\"bench\"}";
}

int64_t sum = 0;

void readFriends(const Reply& reply) {
  for (const Reply row : reply["data"]) sum += row.at(0).asInt64() + row.at(1).asInt() + row.at(2).asText().size();
}

const ReplyHandlers friends({{"bench.friends", readFriends}});

}  // namespace

double measure::request() {
  std::vector<Piece> pieces;
  for (int i = 0; i < 400; ++i) pieces.push_back({i, 1234, 7, "a piece of furniture"});
  if (writeWithRequest(pieces) != writeByAppending(pieces)) return failedMeasurement;
  return timeRatio(
      2001, [&] { writeWithRequest(pieces); }, [&] { writeByAppending(pieces); });
}

double measure::reply() {
  using Friend = std::tuple<std::string, int, std::string, std::string>;
  const std::vector<Friend> rows(1500,
                                 {"8589934592", 123456, "nickname", "http://photos/of/a/friend/that/is/long.png"});
  const std::string bytes = packedReply("bench.friends", 0, rows);
  const double ratio = timeRatio(
      1001, [&] { ZupCallBack::processWithRecivedData(DecodedReply(bytes).reply()); },
      [&] { msgpack::unpack(bytes.data(), bytes.size()); });
  return sum == 0 ? failedMeasurement : ratio;
}
