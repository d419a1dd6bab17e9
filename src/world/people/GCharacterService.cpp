#include "src/data/tables/Licences.h"
#include "src/world/people/mindTools.h"

using namespace mind;

int GCharacter::SetTargetFurniture() const {
  const ServiceStep* service = services::of(m_waitService);
  return service ? service->furniture : noFurniture;
}

/// Sets `m_waitService` to the next step of the customer's service.
void GCharacter::make_next_serv_AI() {
  const auto steps = services::stepsFor(m_license ? m_license->Kind : noStep);  // without a licence, there are none
  const bool isFirst = m_waitService == noStep;
  const auto current = std::ranges::find(steps, m_waitService);
  const auto next = isFirst ? steps.begin() : current == steps.end() ? current : current + 1;
  m_waitService = next == steps.end() ? int{finished} : *next;
  m_curAIWork = m_waitService == finished ? AI_SERV_END : isFirst ? AI_SERV_WAIT : AI_SERV_END_WAIT;
  m_nextTargetKind = SetTargetFurniture();
}

/// Lets the customer begin with a later step if there is no free furniture for the first one.
void GCharacter::make_direct_serv_AI() {
  if (m_waitService != noStep || !m_license) return;
  int stepBefore = noStep;
  for (const int step : services::stepsFor(m_license->Kind)) {
    if (furnitureManager().getLocationFree(services::of(step)->furniture)) {
      m_waitService = stepBefore;  // make_next_serv_AI() will go on from there
      return;
    }
    stepBefore = step;
  }
}

bool GCharacter::Is_waitService(int kind) const {
  return m_waitService == shampoo || m_waitService == dry || (m_license && m_license->Kind == kind);
}

std::optional<IntPoint> GCharacter::Get_My_Front() const {
  switch (m_direction) {
    case grid::WalkDirection::upRight: return grid::neighbour(m_currTile, grid::upRight);
    case grid::WalkDirection::upLeft: return grid::neighbour(m_currTile, grid::upLeft);
    case grid::WalkDirection::downRight: return grid::neighbour(m_currTile, grid::downRight);
    case grid::WalkDirection::downLeft: return grid::neighbour(m_currTile, grid::downLeft);
    default: return {};
  }
}

/// Returns the tile where the clerk works at the furniture for the next step.
std::optional<IntPoint> GCharacter::Get_Service_Side() const {
  return furnitureManager().GetPosOccupiedFurniture(m_chaIndex, m_nextTargetKind);
}

/// Returns the tile where the clerk works at the furniture that the customer uses now.
std::optional<IntPoint> GCharacter::Get_Cur_Service_front() const {
  return furnitureManager().GetPosOccupiedFurniture(m_chaIndex, m_curTargetKind);
}
