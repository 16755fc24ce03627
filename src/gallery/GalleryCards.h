#pragma once
#include <array>

#include "runtime/object/Component.h"

class UnitItemUI;
class UnitPlayerUI;
class UnitPosStatUI;
class UnitRecordUI;
class UnitStatCompareUI;
class UnitStatUI;
class UnitTeamUI;

// The page of the gallery with teams, players and what is told about them.
class GalleryCards : public Component {
protected:
    void OnStarted() override;

private:
    std::array<Ref<UnitTeamUI>, 2> teams;
    std::array<Ref<UnitPlayerUI>, 2> players;
    Ref<UnitStatUI> stats;
    Ref<UnitPosStatUI> positions;
    Ref<UnitRecordUI> record;
    Ref<UnitStatCompareUI> compare;
    std::array<Ref<UnitItemUI>, 3> items;

    FIELDS(Component, teams, players, stats, positions, record, compare, items)
};
