#pragma once
#include "match/screens/GameStateUI.h"
#include "runtime/object/Record.h"

class FlipBookTrigger;
class Image;
class PlayMissionStatusUI;
class PlayerCardSlot;
class Text;
class UISprite;
class UnitTeamUI;

namespace Match {
class Player;
class Team;
}  // namespace Match

// Who faces whom before a pitch. Their ratings stand in three pairs, and the better of each pair is marked.
class PlayerInfoUI : public StatePanel {
public:
    struct Rating {
        std::string name;
        int base = 0, value = 0;
        bool isUp = false;
    };
    using Ratings = std::array<Rating, 3>;

    class NameTagUI : public Record {
    public:
        void Apply(const Match::Player& player, const Match::Team& team);

    private:
        void SetStamina(const Match::Player& player);

        Ref<UnitTeamUI> uiTeamUI;
        Ref<Image> sprite_CardKind, sprite_Condition, sprite_Health, sprite_Fatigue;
        Ref<Text> label_Name, label_Position;
        Ref<SceneObject> go_Health;

        FIELDS(Record, uiTeamUI, sprite_CardKind, sprite_Condition, sprite_Health, sprite_Fatigue, label_Name,
               label_Position, go_Health)
    };

    // Lit while the habit holds for this pitch.
    class TendencyUI : public Record {
    public:
        void Apply(const Match::Player& player);

    private:
        Ref<Image> sprite_Tendency;
        Ref<Text> label_Tendency;

        FIELDS(Record, sprite_Tendency, label_Tendency)
    };

    // With rings, the first is the card's own rating and the second what has been added to it.
    class StatUI : public Record {
    public:
        void Apply(const Rating& rating);

    private:
        Ref<Text> label_Name, label_Value;
        Ref<Image> ring, ring_Add;

        FIELDS(Record, label_Name, label_Value, ring, ring_Add)
    };

    // One player, in short or with his card.
    class SideUI : public Record {
    public:
        void Apply(const Match::Player& player, const Match::Team& team, const Ratings& ratings);

    private:
        void SetAddedStats(const Match::Player& player);

        Ref<PlayerCardSlot> card;
        NameTagUI uiTag;
        std::vector<StatUI> uiStats;
        TendencyUI uiTendency;
        Ref<FlipBookTrigger> flipBookTrigger;  // between his habit and what his club adds
        std::vector<Ref<Image>> sprite_AddStats;

        FIELDS(Record, card, uiTag, uiStats, uiTendency, flipBookTrigger, sprite_AddStats)
    };

    static std::string NameWithYear(const Match::Player& player);

    void Init() override;
    void OnClickOpen();
    void OnClickClose();

protected:
    bool IsShownIn(State state) const override;
    void Apply(State state) override { Fill(); }

private:
    void SetActiveDetail(bool isOn);
    void Fill();

    Ref<SceneObject> go_Summary, go_Detail;
    Ref<PlayMissionStatusUI> playMissionStatusUI;
    SideUI uiSummaryPitcher, uiSummaryBatter, uiDetailPitcher, uiDetailBatter;

    FIELDS(StatePanel, go_Summary, go_Detail, playMissionStatusUI, uiSummaryPitcher, uiSummaryBatter, uiDetailPitcher,
           uiDetailBatter)
    METHODS(OnClickOpen, OnClickClose)
};
