#pragma once
#include "facts/missions/play/PlayMissionTables.h"
#include "match/screens/GameStateUI.h"
#include "runtime/object/Record.h"

class Image;
class Text;
class UnitItemUI;
class UnitPlayerUI;
struct PlayMissionItem;

// A player's goal.
class MissionGamePlayItemUI : public UIBase {
public:
    void Apply(const PlayMissionItem* item);  // hides itself for none

private:
    Ref<Image> imgCardTag;
    Ref<UnitPlayerUI> unitPlayer;
    Ref<Text> txtMission;
    Ref<UnitItemUI> unitReward;

    FIELDS(UIBase, imgCardTag, unitPlayer, txtMission, unitReward)
};

// The goals of a match, told after its lineups.
class MissionGamePlayListUI : public StatePanel {
public:
    // Of the team's goals and of those for a record it has room for the first.
    class MissionGroup : public Record {
    public:
        void Apply() const;

    private:
        Mission::Play::MissionType viewMissionType{};
        Ref<SceneObject> group_Empty, group_First;
        Ref<Text> txtTitle, txtDesc;
        Ref<UnitItemUI> unitReward;
        std::vector<Ref<MissionGamePlayItemUI>> playerItemUI;

        FIELDS(Record, viewMissionType, group_Empty, group_First, txtTitle, txtDesc, unitReward, playerItemUI)
    };

protected:
    bool IsShownIn(State state) const override { return state == State::MissionGamePlayInfo; }
    void Apply(State state) override;

private:
    std::vector<MissionGroup> missionGroups;

    FIELDS(StatePanel, missionGroups)
};
