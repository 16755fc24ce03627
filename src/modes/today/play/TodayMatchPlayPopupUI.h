/*
 * Declares the popup in which a game is set up: a TeamInfo for either side, the toggles for the
 * length, and the choice made so far. The choice lives in the popup, while a TeamInfo merely
 * displays its club and lends out its toggle.
 */
#pragma once
#include "facts/match/FieldType.h"
#include "facts/match/PlayTypeSettingTBL.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class PlayerCard_Normal;
class Text;
class UnitChoiceUI;
class UnitTeamUI;
namespace Today {
struct TeamDetailInfo;
struct TeamInfo;
}  // namespace Today

// One of today's games, to play it here: the player chooses his side and how long it is.
class TodayMatchPlayPopupUI : public UIBase {
public:
    class TeamInfo : public UIBase {
    public:
        void Apply(const Today::TeamInfo& club, const Today::TeamDetailInfo& detail);

        // Public because the popup sets its handler in Init and its state in ChooseTeam.
        Ref<UnitChoiceUI> toggle;

    private:
        Ref<UnitTeamUI> unit_Team;
        Ref<Text> label_Rank, label_AVG, label_ERA, label_StartPitcher, label_StartPitcherRecord;
        Ref<PlayerCard_Normal> playerCard;

        FIELDS(UIBase, toggle, unit_Team, label_Rank, label_AVG, label_ERA, label_StartPitcher,
               label_StartPitcherRecord, playerCard)
    };

    // onPlay: the match stands ready.
    static void Open(const std::string& gameKey, Action<> onPlay);
    static void Close();

    void Init() override;
    void OnBackKey() override { Close(); }

private:
    // Closes the popup again if the key has no match or no detail.
    void Apply(const std::string& gameKey);
    void ChooseTeam(FieldType side);
    void ChooseLength(PlayRuleType length);
    void OnPlay();
    void OnClose();

    Ref<TeamInfo> away, home;
    std::vector<Ref<UnitChoiceUI>> toggle_Inning;  // by PlayRuleType
    Ref<Text> label_MatchDate;
    // The key is kept, not a pointer, so that OnPlay looks the game up afresh.
    std::string gameKey;
    FieldType userSide = FieldType::Home;
    PlayRuleType playRuleType{};
    // Replaced at each Open.
    Action<> onPlay;

    FIELDS(UIBase, away, home, toggle_Inning, label_MatchDate)
    METHODS(OnPlay, OnClose)
};
