#include "src/features/staff/partTime/jobPicture.h"

#include "src/data/tables/Staff.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/uiutil.h"

void addJobPicture(Node& parent, const TrainingData& job, Point position, float scale, int z) {
  if (Sprite* picture =
          uiutil::addPicture(parent, job.TrainningImage, "UI_Resources/Image_UI_Training/", position, z))
    picture->setScale(scale);
}
