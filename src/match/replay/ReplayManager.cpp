/*
 * Keeps the clips of the match in memory and, as long as writing works, in a file, and chooses
 * those to be shown. BeginMatch reads back and sifts the clips of a continued match, and Record
 * adds each new one. A choice first filters by scene points and then goes through ChooseBest, so
 * CalcPoints has to run before it.
 */
#include "match/replay/ReplayManager.h"

#include <algorithm>

#include "engine/tables/BallDataTBL.h"
#include "facts/match/DataManager.h"
#include "foundation/AppString.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/replay/HLDefineTBL.h"
#include "match/replay/ReplayStream.h"
#include "texts/Replay.h"

namespace DataCenter {
static const bool replayFilled = Inst::Fill<ReplayManager, &Inst::replayMgr>("replayMgr");

namespace {
using Clips = std::vector<Shared<Replay::Clip>>;

std::vector<int> OrdersOf(const Clips& clips) {
    std::vector<int> orders;
    for (const auto& clip : clips) orders.push_back(clip->order);
    return orders;
}

// One alone is worth it only as a home run. Of too many the best come first.
std::vector<int> ChooseBest(Clips clips) {
    const auto most = size_t(HLDefineTBL::GetData(HLDefineType::CLIP_DISPLAY_MAX));
    // This also holds when the single clip is the end of the match.
    if (clips.size() == 1 && !clips[0]->isHomeRun()) return {};
    if (clips.size() > most) {
        // Equal points keep the order of play. With room for three, points of 5, 9, 5 and 7 become
        // 9, 7 and the earlier 5. If nothing has to go, the clips aren't sorted at all.
        std::ranges::stable_sort(clips, std::greater(), &Replay::Clip::scenePoint);
        clips.resize(most);
    }
    return OrdersOf(clips);
}

bool IsWorthReplay(const Replay::Clip& clip, bool onlyEndScene) {
    return clip.scenePoint() >= HLDefineTBL::GetData(HLDefineType::INNING_PLAY_POINT) &&
           (!onlyEndScene || clip.endScene());
}

// A clip from a file must fit into this match.
bool IsPlayable(const Replay::Clip& clip, const Match::GameManager& game) {
    const bool isTop = clip.common.inningtype() == Engine::InningType::Top;
    const Match::Team& attack = isTop ? *game.awayTeam : *game.homeTeam;
    const Match::Team& defense = isTop ? *game.homeTeam : *game.awayTeam;
    // A slot without a TID is an empty base and passes.
    auto isKnown = [&](auto& runner) { return runner.TID < 1 || attack.FindBatter(runner.TID); };
    const auto& pitch = clip.pitcher.pitchData;
    return clip.type < ClipType::change_pitch &&  // the rest are no plays
           attack.FindBatter(clip.batter.cardTID) && defense.FindPlayer(clip.common.pitcherTID) &&
           std::ranges::all_of(clip.runner, isKnown) && (!pitch || BallDataTBL::GetBallData(pitch->pitchTID, true));
}

// It was recorded, but the match was left before the service had heard of it, and it will be played anew.
bool IsYetToCome(const Replay::Clip& clip, const Match::GameManager& game) {
    // Pairs compare the inning first, then the half. In the same half inning only the present
    // pitcher's clips are in question: if his count stands at 20, a clip with 19 stays and one
    // with 20 goes, because that pitch is still to be thrown.
    const Replay::Common& then = clip.common;
    const auto now = std::pair(game.gameInfo->inning(), game.gameInfo->inningType());
    const auto half = std::pair(then.inning(), then.inningtype());
    const Match::Player& pitcher = *game.defenseTeam().pitcher();
    return half > now || (half == now && then.pitcherTID == pitcher.cardTID() && then.pitchCount >= pitcher.pitchCount);
}
}  // namespace

void ReplayManager::BeginMatch(const Match::GameManager& game, bool isContinued) {
    // The modes must be set before Read, which finds the file and checks its header by them.
    currRec->gameMode = game.gameMode();
    currRec->gameSubMode = game.gameSubMode();
    isRecording = true;
    const bool isWhole = isContinued && ReplayStream::Read(*currRec);
    const size_t count = currRec->clips.size();
    // No clip is yet to come once the match is over, so then only those that don't fit are
    // dropped.
    std::erase_if(currRec->clips, [&](auto& clip) {
        return !IsPlayable(*clip, game) || (!game.gameInfo->IsGameEnd() && IsYetToCome(*clip, game));
    });
    // Closes the old appender before the file may be written anew; the next Write opens another.
    file.reset();
    // A file that was read whole and lost no clip stays as it is. If 40 were read and 38 remain,
    // Open rewrites it with the 38.
    const bool isKept = (isWhole && currRec->clips.size() == count) || ReplayStream::Open(*currRec);
    path = isKept ? ReplayStream::FilePath(currRec->gameMode, currRec->gameSubMode) : "";
}

void ReplayManager::Reset() {
    // A new record is made rather than the old one emptied, as others may still hold it.
    currRec = MakeShared<ReplayData>();
    isRecording = isDevPause = false;
    path.clear();
    file.reset();
    replayPlayer.Clear();
    // A state still kept is thrown away here, not set back.
    keepData = {};
}

void ReplayManager::Record(Replay::Clip&& clip) {
    const auto play = MakeShared<Replay::Clip>(std::move(clip));
    currRec->AddClip(play);
    // After one failure the path is empty, so later clips are kept in memory only.
    if (!path.empty() && !ReplayStream::Write(file, path, *play)) path.clear();
}

bool ReplayManager::isReelDue() const {
    return isRecording && !Match::Instance::dataMgr->gameContents.isMyClubSkipHighlight;
}

std::vector<int> ReplayManager::GetClipIndex_Replay(Engine::InningType half, int inning, bool onlyEndScene) const {
    auto clips = currRec->GetClips(half, inning);
    std::erase_if(clips, [&](auto& clip) { return !IsWorthReplay(*clip, onlyEndScene); });
    return ChooseBest(std::move(clips));
}

// How the match ended is always among them. A pick-off has no pitch to begin with.
std::vector<int> ReplayManager::GetClipIndex_Highlight(bool onlyEndScene) const {
    auto clips = currRec->clips;
    std::erase_if(clips, [&](auto& clip) {
        const bool isLast = clip == currRec->clips.back();
        return !clip->pitcher.pitchData || !(isLast || IsWorthReplay(*clip, onlyEndScene));
    });
    auto orders = ChooseBest(std::move(clips));
    // ChooseBest may have put them by points; a highlight runs in the order of play, so 31, 4, 17
    // becomes 4, 17, 31. The choice for a half inning is left as it came.
    std::ranges::sort(orders);
    return orders;
}

void ReplayManager::CalcPoints() {
    for (const auto& clip : currRec->clips) clip->point.Execute();
}

std::string ReplayManager::Clip2String(ClipType type) {
    // The texts from Texts::single on must follow the order of ClipType from hit1 on: the type
    // after hit1 takes Texts::single + 1.
    if (type >= ClipType::hit1 && type <= ClipType::change_runner)
        return AppString::GetString(Texts::single + (+type - +ClipType::hit1));
    return AppString::GetString(type == ClipType::match_end ? Texts::endOfGame : Texts::otherPlay);
}
}  // namespace DataCenter
