#include "match/presentation/sound/CommentaryManager.h"

#include "engine/core/Chance.h"
#include "foundation/settings/GameSetting.h"
#include "match/data/GameInfo.h"
#include "match/flow/Instance.h"
#include "match/presentation/sound/CommentaryCondition.h"
#include "runtime/base/Clock.h"

namespace Tavo::Sound {
namespace {
int HalfInning() {
    const Match::GameInfo& game = Match::Instance::gameInfo();
    return game.inning() * 2 + (game.inningType() == Match::InningType::Bottom);
}
}  // namespace

CommentaryManager::CommentaryManager(CommentaryVoice& voice, int commentatorType)
    : curCommentatorTypeTID(commentatorType), voice(voice) {
    playList.reserve(CommentatorData::commentatorListMax);
    CommentatorListTBL::LoadData(commentatorType);
}

void CommentaryManager::PlayCommentary(CommentarySituation situation) {
    const auto row = GetCommentatorData(situation);
    if (!row || row->Priority < curSoundPriority) return;

    std::array<const CommentatorListData*, CommentatorData::commentatorListMax> drawn;
    auto end = drawn.begin();
    for (int group : row->CommentatorList)
        if (auto* line = group > 0 ? GetCommentary(group) : nullptr) *end++ = line;
    if (end == drawn.begin()) return;

    playList.assign(drawn.begin(), end);
    curSoundPriority = row->Priority;
    delayTime = 0;  // the pause of a sentence that was dropped isn't this one's
    isReacting = true;
    SpeakWhenDue();
}

// Every line that fits is as likely as any other.
const CommentatorListData* CommentaryManager::GetCommentary(int group) const {
    const CommentatorListData* chosen = nullptr;
    int candidates = 0;
    for (const CommentatorListData& line : CommentatorListTBL::GetDatas(group)) {
        if (!CommentaryCondition::CommentatorConditionCheck(line)) continue;
        if (WasSaidLately(line) || (!line.repeat && voice.HasSaid(line.name))) continue;
        if (Mechanism::Chance::look().Int(0, ++candidates) == 0) chosen = &line;
    }
    return chosen;
}

// Who hears the same sentence twice within two innings hears a machine.
bool CommentaryManager::WasSaidLately(const CommentatorListData& line) const {
    constexpr int twoInnings = 4;
    const auto said = saidAt.find(line.name);
    return said != saidAt.end() && HalfInning() - said->second <= twoInnings;
}

// The first pause is the time that he needs to see what has happened: it runs while he ends his sentence.
void CommentaryManager::Update() {
    if (voice.isSpeaking()) {
        if (isReacting) delayTime += Clock::Delta();
        return;
    }
    if (playList.empty())
        StopSound();
    else
        SpeakWhenDue();
}

void CommentaryManager::SpeakWhenDue() {
    const CommentatorListData& line = *playList.front();
    delayTime += Clock::Delta();
    if (delayTime < line.delay) return;
    delayTime = 0;
    isReacting = false;
    playList.erase(playList.begin());
    if (line.isSilence() || WasSaidLately(line)) return;
    voice.Say(line.path, line.name);
    saidAt[line.name] = HalfInning();
}

void CommentaryManager::StopSound() {
    playList.clear();
    curSoundPriority = 0;
}

MatchCommentaryManager::MatchCommentaryManager(CommentaryVoice& voice)
    : CommentaryManager(voice, GameSetting::actionCommentary) {
    CommentatorTBL::LoadData(curCommentatorTypeTID);
}

Row<CommentatorData> MatchCommentaryManager::GetCommentatorData(CommentarySituation situation) const {
    return CommentatorTBL::GetCommentatorData(situation);
}

HighlightCommentaryManager::HighlightCommentaryManager(CommentaryVoice& voice)
    : CommentaryManager(voice, GameSetting::highlightCommentary) {}

Row<CommentatorData> HighlightCommentaryManager::GetCommentatorData(CommentarySituation situation) const {
    return CommentatorHLTBL::GetCommentatorData(curCommentatorTypeTID, situation);
}
}  // namespace Tavo::Sound
