#pragma once
#include "match/flow/GameInterface.h"
#include "match/presentation/camera/CameraType.h"
#include "match/screens/GameStateUI.h"
#include "runtime/object/Record.h"

class MatchHitResultItem;
class PlayerCardSlot;
class Text;
class UnitTeamUI;

// Shouts the umpires' rulings, one at a time, and shows the card of who has hit a home run.
class MatchHitResultUI : public StatePanel {
public:
    class PlayerRecordUI : public Record {
    public:
        void Apply(const Match::Player& batter);

        Ref<SceneObject> go_This;

    private:
        Ref<UnitTeamUI> uiTeam;
        Ref<PlayerCardSlot> card;
        Ref<Text> label_Name, label_Record, label_Desc;

        FIELDS(Record, go_This, uiTeam, card, label_Name, label_Record, label_Desc)
    };

    void Init() override;
    void OnUpdate(State state) override;

protected:
    bool IsShownIn(State state) const override;
    void Apply(State state) override;

private:
    void OnTurnResult(Match::GameInterface::Ruling ruling);
    void Reset();

    std::vector<Ref<MatchHitResultItem>> item_Results;
    std::vector<Ref<MatchHitResultItem>> item_Hits;  // by their bases
    PlayerRecordUI uiPlayerRecord;
    CameraType shot{};

    FIELDS(StatePanel, item_Results, item_Hits, uiPlayerRecord)
};
