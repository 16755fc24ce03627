#pragma once
#include "facts/match/GameMode.h"
#include "match/data/GameStateType.h"
#include "match/screens/GameStateUI.h"
#include "runtime/base/Color.h"
#include "runtime/object/Record.h"
#include "ui/UIBase.h"

class Graphic;
class Image;
class RawImage;
class Text;
class UnitRecordUI;
class VideoPlayer;

namespace Match {
class GameScoreboard;
class Player;
class Team;
}  // namespace Match

// The big screen in centre field: both orders, the line score, the count and who is up. It hangs below the stadium's
// object and follows the match's states.
class StadiumDisplay : public UIBase, public Match::IGameStateUI {
public:
    // A column of the line score.
    struct ScoreUI : Record {
        Ref<Text> text_Contents, text_Top, text_Bottom;

        static constexpr int blank = -1;
        void Apply(int top, Color topColor, int bottom, Color bottomColor) const;

        FIELDS(Record, text_Contents, text_Top, text_Bottom)
    };
    struct InningScoreBoardUI : Record {
        Ref<Text> text_TopTeamName, text_BottomTeamName;
        Ref<Graphic> image_TopSelect, image_BottomSelect;
        std::vector<ScoreUI> scoreUI;

        void Init(std::string_view topTeamName, std::string_view bottomTeamName) const;
        void Apply(const Match::GameScoreboard& scoreboard) const;
        static int GetScore(int inning, const Match::GameScoreboard& scoreboard,
                            bool isAway);  // blank until it's played

        FIELDS(Record, text_TopTeamName, image_TopSelect, text_BottomTeamName, image_BottomSelect, scoreUI)
    };
    struct RHEBUI : Record {
        ScoreUI r, h, e, b;

        void Apply(const Match::GameScoreboard& scoreboard) const;

        FIELDS(Record, r, h, e, b)
    };
    struct CountUI : Record {
        std::vector<Ref<Graphic>> image_Ball, image_Strike, image_Out;

        void Apply(int balls, int strikes, int outs) const;

        FIELDS(Record, image_Ball, image_Strike, image_Out)
    };
    struct PlayerUI : Record {
        Ref<RawImage> rawImage_PlayerPhoto;
        Ref<Text> text_number, text_name;
        Ref<UnitRecordUI> unitSRecord;

        void Apply(const Match::Player& player, Match::GameMode gameMode) const;
        void SetActive(bool isOn) const;

        FIELDS(Record, rawImage_PlayerPhoto, text_number, text_name, unitSRecord)
    };
    struct RosterPlayerUI : Record {
        Ref<Graphic> image_Select;
        Ref<Text> text_PlayerName, text_Position;

        void Apply(const Match::Player& player, bool isSelected) const;

        FIELDS(Record, image_Select, text_PlayerName, text_Position)
    };
    struct TeamRosterUI : Record {
        std::vector<RosterPlayerUI> players;  // the batting order, and last the pitcher

        void Apply(const Match::Team& team, bool isAttack) const;

        FIELDS(Record, players)
    };
    struct VideoUI : Record {
        Ref<SceneObject> root;
        Ref<RawImage> videoObject;
        Ref<VideoPlayer> videoPlayer;

        void Play() const;  // unless it is playing
        void SetActive(bool isOn) const;

        FIELDS(Record, root, videoObject, videoPlayer)
    };

    void OnEnter(Match::GameStateType state) override;
    void OnUpdate(Match::GameStateType state) override;
    void OnVideoEnd() { videoUI.SetActive(false); }

    Ref<Image> image_AwayLogo, image_HomeLogo;
    Ref<Text> text_AwayTeam, text_HomeTeam;
    Ref<SceneObject> homeRun;  // for as long as it is cheered
    Ref<Text> text_HomeRun;
    Ref<SceneObject> shade;  // while a ball is in play: flies pass before it, and so does the scoreboard of the match
    TeamRosterUI awayRosterUI, homeRosterUI;
    InningScoreBoardUI inningScoreUI;
    RHEBUI rhebUI;
    CountUI countUI;
    PlayerUI batterUI;
    VideoUI videoUI;

private:
    void Initialize();
    void Apply();
    void CallHomeRun() const;

    bool isInit = false;

    FIELDS(UIBase, image_AwayLogo, image_HomeLogo, text_AwayTeam, text_HomeTeam, homeRun, text_HomeRun, shade,
           awayRosterUI, homeRosterUI, inningScoreUI, rhebUI, countUI, batterUI, videoUI)
    METHODS(OnVideoEnd)
};
