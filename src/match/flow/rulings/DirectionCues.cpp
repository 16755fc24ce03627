// What is sung and shown at the moments of a match. None of it changes the game.
#include "engine/actors/AniParamFunc.h"
#include "engine/ball/BallManager.h"
#include "engine/core/Chance.h"
#include "engine/field/Utility.h"
#include "engine/offense/AIFunc.h"
#include "match/data/Team.h"
#include "match/flow/rulings/ActState.h"
#include "match/flow/rulings/Cues.h"
#include "match/presentation/camera/GameCamera.h"
#include "match/presentation/direction/GameDirection.h"
#include "presentation/sound/SoundTables.h"

namespace Match::ActState {
namespace {
using Direction = IngameDirectionType;

bool StandsFeelLike(SoundDefine percent) {
    return Engine::Utility::CheckRandomPer100(Chance::look(), SoundDefineTBL::GetData(percent));
}

// One of the club's own songs, or one of the two that every crowd knows.
void SingForClub(const Team& club) {
    using enum CheerSoundType;
    GameSound& sound = *Game().gameSound;
    auto songs = SoundTeamCheerTBL::GetDatas(club.teamInfo->teamTID);
    bool isHome = club.fieldType() == FieldType::Home;
    int draw = Chance::look().Int(0, int(songs.size()) + 2);
    if (draw == 0) return sound.PlayCheer(isHome ? Hit_Home : Hit_Away);
    if (draw == 1) return sound.PlayCheer(isHome ? Homerun_Home : Homerun_Away);
    if (int pick = Chance::look().Pick(songs, &SoundTeamCheerData::weight); pick >= 0)
        sound.PlayCheer(songs[pick].cheerSongPath, songs[pick].cheerSong, songs[pick].volume);
}

void FollowBall(CameraType camera) {
    Game().gameCamera().ActiveCamera(camera, false, Engine::Instance::BALL_MANAGER().ballObject);
}

void CutByHand(const Player& player, Direction left, Direction right) { Cut(player.isLeftHand ? left : right); }

// Where the catcher throws the ball after a strikeout, as the animator numbers it: away from the batter.
void LetCatcherCelebrate(const Player& batter, bool mayVary) {
    constexpr int toFirst = 100, toThePitcher = 101, toThird = 102;
    Engine::AniParamFunc::SetParameterBool(ePP_C, Engine::AniParam::bCatcherCatchEnd, true);
    if (mayVary && Engine::AIFunc::GetRunnerCount(RunnerCountType::alive) > 0) return;
    int motion = batter.isLeftHand ? toThird : toFirst;
    if (mayVary && Chance::look().Chance(0.5f)) motion = toThePitcher;
    Engine::AniParamFunc::SetParameterInt(ePP_C, Engine::AniParam::CatcherCatchDetailType, motion);
}

Direction CutOfStrikeOut(const Player& batter, const Player& pitcher) {
    if (!Instance::attackTeam().isMyTeam()) {
        const bool isLast = Info().outCount() >= 3;
        if (pitcher.isLeftHand) return isLast ? Direction::StrikeOut_Change_L : Direction::StrikeOut_Pitcher_L;
        return isLast ? Direction::StrikeOut_Change_R : Direction::StrikeOut_Pitcher_R;
    }
    if (Info().isSwing) return batter.isLeftHand ? Direction::StrikeOut_L : Direction::StrikeOut_R;
    return batter.isLeftHand ? Direction::Looking_StrikeOut_L : Direction::Looking_StrikeOut_R;
}

void EndWith(Direction cut, E_PLAYER_POSITION about = TOTAL) {
    Tell(DEFENSE_EVENT_TYPE::Reset);
    Cut(cut, about);
}

// It is seen to be caught in the stands first, for as long as the word for it stands.
void CutAfterLanding(Direction cut) {
    constexpr float landing = 1.4f;  // seconds
    Game().gameDirection->PlayLater(cut, landing);
}

void EndWithPitcher(Direction left, Direction right) {
    Tell(DEFENSE_EVENT_TYPE::Reset);
    if (const Player* pitcher = Instance::defenseTeam().pitcher()) CutByHand(*pitcher, left, right);
}
}  // namespace

void PlayCheer() {
    GameSound& sound = *Game().gameSound;
    const Team& batting = Instance::attackTeam();
    const Player* batter = batting.curBatter();
    if (!batter || sound.isPlayingCheer()) return;
    auto own = SoundPlayerCheerTBL::GetData(batter->uniqueId(), batter->playerBase->teamGroupTID());
    if (own && StandsFeelLike(SoundDefine::PlayerCheerProb))
        return sound.PlayCheer(own->cheerSongPath, own->cheerSong, own->volume);
    if (StandsFeelLike(SoundDefine::TeamCheerProb)) return SingForClub(batting);
    if (Info().strikeCount() != 2) return;
    bool isHomeFielding = batting.fieldType() != FieldType::Home;
    sound.PlayCheer(isHomeFielding ? CheerSoundType::StrikeOut_Home : CheerSoundType::StrikeOut_Away);
}

void OnDirectionNotOut() { FollowBall(CameraType::NotOut); }

void OnDirectionWildPitch() { FollowBall(CameraType::Wild_Pitch_Defense); }

// Whoever ran is given his base if a run is forced in: the batter, who sees to it, is shown then.
void OnDirectionSteal() {
    if (IsRunForcedIn()) return;
    bool isMine = Instance::attackTeam().isMyTeam();
    if (Info().steal3BtoHB()) {
        FollowBall(CameraType::Steal_Defense);
        Game().gameCamera().SetLookAt(Engine::Instance::BALL_MANAGER().ballObject);
    } else if (Info().steal2Bto3B()) {
        Cut(isMine ? Direction::ThrowEnd_Steal3B_Att : Direction::ThrowEnd_Steal3B_Def);
    } else if (Info().steal1Bto2B()) {
        Cut(isMine ? Direction::ThrowEnd_Steal2B_Att : Direction::ThrowEnd_Steal2B_Def);
    }
}

// It shows the user's man: his batter, or his pitcher. First a swing is seen to its end, and a strike that was let pass
// is called.
void OnDirectionSO() {
    constexpr float untilPlain = 0.6f, untilPlainLast = 0.35f;  // the last out of an inning leaves less time
    const Player *batter = Instance::GetPlayer(ePP_BATTER), *pitcher = Instance::GetPlayer(ePP_P);
    if (!batter || !pitcher) return;
    const bool isMine = Instance::attackTeam().isMyTeam(), isLast = Info().outCount() >= 3;
    Game().gameDirection->PlayLater(CutOfStrikeOut(*batter, *pitcher), isLast ? untilPlainLast : untilPlain);
    if (isMine || !isLast) LetCatcherCelebrate(*batter, isMine);
    Game().PlayVibrate();
}

void OnDirectionWinOnDefense() {
    EndWithPitcher(Direction::Defense_Win_P_C_Ceremony_L, Direction::Defense_Win_P_C_Ceremony_R);
}

void OnDirectionDraw() { EndWithPitcher(Direction::Draw_L_Pitcher, Direction::Draw_R_Pitcher); }

void OnDirectionGoodbyeHit() { EndWith(Direction::Goodbye_Hit_Team_Run); }

void OnDirectionHomerun() { CutAfterLanding(Direction::HomeRun_base1); }

void OnDirectionGoodbyeHomerun() {
    Tell(DEFENSE_EVENT_TYPE::Reset);
    CutAfterLanding(Direction::Goodbye_Homerun_Runner);
}

void OnDirectionGoodbyeBaseRunning() {
    EndWith(Direction::Goodbye_BaseRunning_Ceremony, Engine::Instance::INFO_CONTAINER().LastScoreRunner);
}
}  // namespace Match::ActState
