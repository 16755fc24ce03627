#include "match/stadium/StadiumDisplay.h"

#include "cards/records/RealRecord.h"
#include "cards/utility/PlayerUtility.h"
#include "cards/utility/TeamUtility.h"
#include "facts/match/DataManager.h"
#include "facts/match/StadiumTables.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/presentation/camera/GameCamera.h"
#include "match/replay/ReplayManager.h"
#include "runtime/asset/Assets.h"
#include "runtime/base/Log.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "runtime/video/VideoPlayer.h"
#include "ui/UIUtil.h"
#include "ui/pictures/PlayerPhoto.h"
#include "ui/pictures/TeamArt.h"
#include "ui/widgets/cards/UnitRecordUI.h"

RECORD(StadiumDisplay::ScoreUI)
RECORD(StadiumDisplay::InningScoreBoardUI)
RECORD(StadiumDisplay::RHEBUI)
RECORD(StadiumDisplay::CountUI)
RECORD(StadiumDisplay::PlayerUI)
RECORD(StadiumDisplay::RosterPlayerUI)
RECORD(StadiumDisplay::TeamRosterUI)
RECORD(StadiumDisplay::VideoUI)
COMPONENT(StadiumDisplay)

namespace {
constexpr Color color_Def{1, 1, 1}, color_Atk{0.93f, 0.09f, 0.09f}, color_Yellow{1, 0.76f, 0.06f};
constexpr int highlightedColorID = 31, plainColorID = 99;

void SetTeamMark(const Ref<Image>& image, const Match::TeamInfo& team) {
    auto pictures = TeamResourceTBL::GetData(team.teamTID);
    UIUtil::SetActive(image, bool(pictures));
    if (pictures) UIUtil::SetImage(image, Manage::Utility::GetSpriteTeamMark430(pictures->emblem_430));
}

void LightLamps(const std::vector<Ref<Graphic>>& lamps, int count) {
    for (int i = 0; i < std::ssize(lamps); ++i) UIUtil::SetActive(lamps[size_t(i)], i < count);
}

// At its own ground the home club has a clip of its own.
Shared<VideoClip> ClubIntro() {
    const Match::TeamInfo& home = *Match::Instance::gameMgr->homeTeam->teamInfo;
    if (Match::Instance::dataMgr->setInfo.stadiumTID != Manage::Utility::GetStadiumTIDFromTeamTID(home.teamTID))
        return {};
    std::string name = StadiumDisplayVideoTBL::GetVideoName(home.teamGroupTID, StadiumDisplayVideo::Intro);
    return name.empty() ? Shared<VideoClip>() : Assets::Load<VideoClip>("Video/Stadium_Display/" + name);
}
}  // namespace

void StadiumDisplay::OnEnter(Match::GameStateType state) {
    using enum Match::GameStateType;
    if (!isInit) {
        isInit = true;
        Initialize();
    }
    UIUtil::SetActive(shade, state == Hit || state == Control);
    switch (state) {
        case HomeRun:
        case GoodBye_HomeRun: return CallHomeRun();
        case Ready2Hit: videoUI.SetActive(false); [[fallthrough]];
        case BatterAdmission:
            UIUtil::SetActive(homeRun, false);
            batterUI.SetActive(true);
            [[fallthrough]];
        case StartWait:
        case Wait:  // he has come back, and reads how it stands
        case MatchInfo:
        case AirView:
        case Score:
        case TurnEnd:
        case WinningDefense:
        case Draw:
        case ChangePlayer: return Apply();
        case ChangeInning: UIUtil::SetActive(homeRun, false); [[fallthrough]];
        case GameEnd: return batterUI.SetActive(false);
        default: return;
    }
}

void StadiumDisplay::OnUpdate(Match::GameStateType) {
    using enum CameraType;
    CameraType shot = Match::GameCamera::Inst().cameraType;
    if (shot >= GameStart_Wait_S1_Display && shot <= GameStart_Wait_S9_Display) videoUI.Play();
}

void StadiumDisplay::Initialize() {
    const Match::GameManager& match = *Match::Instance::gameMgr;
    const Match::TeamInfo &away = *match.awayTeam->teamInfo, &home = *match.homeTeam->teamInfo;
    std::string awayName = Manage::Utility::GetTeamName(away.teamTID, false, false);
    std::string homeName = Manage::Utility::GetTeamName(home.teamTID, false, false);
    inningScoreUI.Init(awayName, homeName);
    batterUI.SetActive(false);
    videoUI.SetActive(false);
    SetTeamMark(image_AwayLogo, away);
    SetTeamMark(image_HomeLogo, home);
    UIUtil::SetText(text_AwayTeam, awayName);
    UIUtil::SetText(text_HomeTeam, homeName);
}

// A screen that can't tell how the match stands goes dark; the match goes on.
void StadiumDisplay::Apply() try {
    const Match::GameManager& match = *Match::Instance::gameMgr;
    const Match::GameInfo& info = *match.gameInfo;
    bool isTop = info.inningType() == Match::InningType::Top;
    awayRosterUI.Apply(*match.awayTeam, isTop);
    homeRosterUI.Apply(*match.homeTeam, !isTop);
    inningScoreUI.Apply(info.gameScore);
    rhebUI.Apply(info.gameScore);
    const int outs = info.outCount() < 3 ? info.outCount() : 0;  // it has two lamps: with the third out they go dark
    countUI.Apply(info.ballCount(), info.strikeCount(), outs);
    if (const Match::Player* batter = match.attackTeam().curBatter()) batterUI.Apply(*batter, match.gameMode());
} catch (const Error& error) {
    Log::Warning(Format("The big screen is switched off: {0}", error.what()));
    SetActive(false);
}

void StadiumDisplay::CallHomeRun() const {
    using enum Match::TurnResult;
    const Match::TurnResult called = Match::Instance::gameInfo().turnResult();
    if (called < SoloHomerun || called > Grandslam) return;  // a derby doesn't count runs
    const ClipType kind{+ClipType::hr + +called - +SoloHomerun};
    UIUtil::SetText(text_HomeRun, "{0}", DataCenter::ReplayManager::Clip2String(kind));
    UIUtil::SetActive(homeRun, true);
}

void StadiumDisplay::ScoreUI::Apply(int top, Color topColor, int bottom, Color bottomColor) const {
    auto write = [](const Ref<Text>& text, int value, Color color) {
        UIUtil::SetText(text, value < 0 ? "" : "{0}", value);
        UIUtil::SetColor(text, color);
    };
    write(text_Top, top, topColor);
    write(text_Bottom, bottom, bottomColor);
}

void StadiumDisplay::InningScoreBoardUI::Init(std::string_view topTeamName, std::string_view bottomTeamName) const {
    for (int inning = 1; const ScoreUI& cell : scoreUI) {
        UIUtil::SetText(cell.text_Contents, "{0}", inning++);
        cell.Apply(ScoreUI::blank, color_Def, ScoreUI::blank, color_Def);
    }
    UIUtil::SetText(text_TopTeamName, topTeamName);
    UIUtil::SetText(text_BottomTeamName, bottomTeamName);
}

void StadiumDisplay::InningScoreBoardUI::Apply(const Match::GameScoreboard& scoreboard) const {
    bool isTop = scoreboard.inningType() == Match::InningType::Top;
    UIUtil::SetActive(image_TopSelect, isTop);
    UIUtil::SetActive(image_BottomSelect, !isTop);
    for (int inning = 1; inning <= std::ssize(scoreUI); ++inning) {
        bool isNow = inning == scoreboard.inning();
        scoreUI[size_t(inning - 1)].Apply(GetScore(inning, scoreboard, true), isNow && isTop ? color_Atk : color_Def,
                                          GetScore(inning, scoreboard, false), isNow && !isTop ? color_Atk : color_Def);
    }
}

int StadiumDisplay::InningScoreBoardUI::GetScore(int inning, const Match::GameScoreboard& scoreboard, bool isAway) {
    Match::InningType half = isAway ? Match::InningType::Top : Match::InningType::Bottom;
    bool hasBegun = std::pair(inning, half) <= std::pair(scoreboard.inning(), scoreboard.inningType());
    return hasBegun ? scoreboard.GetInningScore(inning, half) : ScoreUI::blank;
}

void StadiumDisplay::RHEBUI::Apply(const Match::GameScoreboard& scoreboard) const {
    const Match::BaseRecord &away = scoreboard.awayRecord, &home = scoreboard.homeRecord;
    r.Apply(away.runs, color_Yellow, home.runs, color_Yellow);
    h.Apply(away.hits, color_Yellow, home.hits, color_Yellow);
    e.Apply(away.errors, color_Yellow, home.errors, color_Yellow);
    b.Apply(away.balls, color_Yellow, home.balls, color_Yellow);
}

void StadiumDisplay::CountUI::Apply(int balls, int strikes, int outs) const {
    LightLamps(image_Ball, balls);
    LightLamps(image_Strike, strikes);
    LightLamps(image_Out, outs);
}

void StadiumDisplay::PlayerUI::Apply(const Match::Player& player, Match::GameMode gameMode) const {
    using enum Match::GameMode;
    UIUtil::SetRawImage(rawImage_PlayerPhoto, Card::Utility::GetPlayerPhoto(*player.playerBase));
    UIUtil::SetText(text_number, "{0}", player.playerBase->playerData()->backNO);
    UIUtil::SetText(text_name, player.name());
    if (!unitSRecord) return;
    if (gameMode == QuickMatch || gameMode == Championship || gameMode == Tutorial)
        unitSRecord->Apply(player.playerBase->realRecord().get());
    if (gameMode == MyClub || gameMode == League) unitSRecord->Apply(player.sBatterRec().get());
}

void StadiumDisplay::PlayerUI::SetActive(bool isOn) const {
    UIUtil::SetActive(rawImage_PlayerPhoto, isOn);
    UIUtil::SetActive(text_number, isOn);
    UIUtil::SetActive(text_name, isOn);
    UIUtil::SetActive(unitSRecord, isOn);
}

void StadiumDisplay::RosterPlayerUI::Apply(const Match::Player& player, bool isSelected) const {
    UIUtil::SetText(text_PlayerName, player.name());
    UIUtil::SetText(text_Position,
                    player.isLineupPitcher() ? "" : Manage::Utility::GetPositionNameENG(player.batterPos()));
    UIUtil::SetActive(image_Select, isSelected);
    for (auto& text : {text_PlayerName, text_Position})
        UIUtil::SetColor(text, isSelected ? highlightedColorID : plainColorID);
}

void StadiumDisplay::TeamRosterUI::Apply(const Match::Team& team, bool isAttack) const {
    if (players.empty()) return;
    for (size_t place = 0; place + 1 < players.size(); ++place) {
        const Match::Player* batter = team.FindBatterByIndex(int(place));
        if (batter && batter->batterPos() != PlayerPosition::Max)
            players[place].Apply(*batter, isAttack && batter == team.curBatter());
    }
    if (team.pitcher()) players.back().Apply(*team.pitcher(), !isAttack);
}

void StadiumDisplay::VideoUI::Play() const {
    if (!videoPlayer || !videoPlayer->clip || videoPlayer->isPlaying()) return;
    if (auto clip = ClubIntro()) videoPlayer->clip = clip;
    SetActive(true);
    videoPlayer->Prepare();
    UIUtil::SetRawImage(videoObject, videoPlayer->target);
    videoPlayer->Play();
}

void StadiumDisplay::VideoUI::SetActive(bool isOn) const { UIUtil::SetActive(root, isOn); }
