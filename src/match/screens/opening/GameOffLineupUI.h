#pragma once
#include "match/screens/GameStateUI.h"
#include "runtime/object/Record.h"

class KeyPlayerUI;
class Text;
class UnitPlayerUI;
class UnitRecordUI;
class UnitTeamUI;

namespace Match {
class Player;
class Team;
}  // namespace Match

// A batting order and its pitcher, and one of the batters to watch.
class GameOffLineupUI : public StatePanel {
public:
    struct GameOffLineupItem : Record {
        Ref<SceneObject> goKeyGroup;
        Ref<UnitPlayerUI> unitPlayer;
        Ref<UnitRecordUI> unitRecord;
        Ref<Text> txtHand;

        void Apply(const Match::Player& player, bool isPitching, bool isKey) const;
        FIELDS(Record, goKeyGroup, unitPlayer, unitRecord, txtHand)
    };

protected:
    bool IsShownIn(State state) const override;
    void Apply(State state) override;

private:
    Ref<UnitTeamUI> unitTeam;
    std::vector<GameOffLineupItem> offLineupCards;
    GameOffLineupItem pitcherCards;
    Ref<KeyPlayerUI> uiKeyPlayer;

    FIELDS(StatePanel, unitTeam, offLineupCards, pitcherCards, uiKeyPlayer)
};
