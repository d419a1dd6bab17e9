#include "src/features/staff/partTime/jobMessages.h"

#include "src/data/Price.h"
#include "src/data/tables/Staff.h"
#include "src/features/staff/partTime/ZupSendDataTraining.h"
#include "src/ui/messages/NumberedMessage.h"
#include "src/ui/messages/PopupXmlTwoButton.h"

namespace {

using namespace plainQuestion;

const NumberedMessages messages({{.kind = jobMessages::jobRequestFailed,
                                  .message = "알바를 요청하지 못했어요.\n잠시 후 다시 시도해 주세요."}});

}  // namespace

void jobMessages::askToRegister(const TrainingData& job) {
  PopupXmlTwoButton::open(
      {.title = {title, "알바 등록", 13},
       .message = {upperLine, "알바를 등록하시겠어요?", 12},
       .addContent =
           [cost = Price{job.Pricetype, job.Price}](auto& popup) {
             constexpr Point iconPosition = plainQuestion::priceIconPosition;
             popup.addPrice(cost, iconPosition);
           },
       .ok = {"구매", [number = job.TrainningNum] { ZupSendDataTraining::callDataTrainingBuy(number); }}});
}
