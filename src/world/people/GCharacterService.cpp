#include "src/data/tables/Licences.h"
#include "src/world/people/mindTools.h"

using namespace mind;

int GCharacter::SetTargetFurniture() const {
  const Service* service = services::of(m_waitService);
  return service ? service->furniture : noFurniture;
}

void GCharacter::make_next_serv_AI() {
  const auto steps = services::stepsFor(m_license ? m_license->Kind : noStep);
  const bool isFirst = m_waitService == noStep;
  const auto done = std::ranges::find(steps, m_waitService);
  const auto next = isFirst ? steps.begin() : done == steps.end() ? done : done + 1;
  m_waitService = next == steps.end() ? int{finished} : *next;
  m_curAIWork = m_waitService == finished ? AI_SERV_END : isFirst ? AI_SERV_WAIT : AI_SERV_END_WAIT;
  m_nextTargetKind = SetTargetFurniture();
}

void GCharacter::make_direct_serv_AI() {
  if (m_waitService != noStep || !m_license) return;
  int before = noStep;
  for (const int step : services::stepsFor(m_license->Kind)) {
    if (furnitureManager().getLocationFree(services::of(step)->furniture)) {
      m_waitService = before;
      return;
    }
    before = step;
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

std::optional<IntPoint> GCharacter::Get_Service_Side() const {
  return furnitureManager().GetPosOccupiedFurniture(m_chaIndex, m_nextTargetKind);
}

std::optional<IntPoint> GCharacter::Get_Cur_Service_front() const {
  return furnitureManager().GetPosOccupiedFurniture(m_chaIndex, m_curTargetKind);
}
