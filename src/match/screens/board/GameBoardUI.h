#pragma once
#include "match/data/Team.h"
#include "match/screens/GameStateUI.h"
#include "runtime/object/Record.h"
#include "runtime/ui/Tween.h"

class FlipBookTrigger;
class Image;
class Text;
class UILabel;
class UISprite;
class UnitTeamUI;

// The scoreboard: the score, the inning, the count and the bases, and for a moment the last pitch in place of those
// two.
class GameBoardUI : public StatePanel {
public:
    class TeamInfo : public Record {
    public:
        void Apply(const Match::Team& team, int score, bool isAtBat);
        void SetPlayState(const Match::Team& team);

    private:
        void ShowScore(int score);
        void TellApart(const Match::TeamInfo& info);

        Ref<UnitTeamUI> unit_teamUI;
        Ref<Text> txtScore, txt_Name;
        Ref<SceneObject> playerMark, img_OffenceMark;
        // In a duel the name gives way, once, to what that person is doing.
        Ref<FlipBookTrigger> go_FlipBook;
        Ref<UISprite> uiPlayState;
        Ref<UILabel> txt_PlayState;
        Match::MatchPlayerStatus prePlayerState = Match::MatchPlayerStatus::Play;
        int shownTeamTID = 0, shownScore = -1;

        FIELDS(Record, unit_teamUI, txtScore, txt_Name, playerMark, img_OffenceMark, go_FlipBook, uiPlayState,
               txt_PlayState)
    };

    void Init() override;
    void OnEnter(State state) override;
    void OnUpdate(State state) override;

protected:
    bool IsShownIn(State state) const override;

private:
    void Refresh();
    void RefreshRunnerInfo();
    void ActivePitchResult(bool isOn);
    void SlideIn();
    void StartTween();

    TeamInfo info_AwayTeam, info_HomeTeam;
    Ref<Text> txt_Inning, txt_pitchCount, txt_speed, txt_kind;
    Ref<SceneObject> img_TopInning, img_BotInning;
    std::vector<Ref<SceneObject>> balls, strikes, outs, bases;  // their lights
    Ref<SceneObject> pitchResult, ballCount, runner, Eff_LineShiny;
    Ref<LayoutRect> slide;
    Tween tweener;
    bool isOpen = true;  // it has yet to slide in for this half inning

    FIELDS(StatePanel, info_AwayTeam, info_HomeTeam, txt_Inning, txt_pitchCount, txt_speed, txt_kind, img_TopInning,
           img_BotInning, balls, strikes, outs, bases, pitchResult, ballCount, runner, Eff_LineShiny, slide)
};
