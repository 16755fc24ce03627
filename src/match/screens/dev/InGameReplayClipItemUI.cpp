#include "match/screens/dev/InGameReplayClipItemUI.h"

#include "cards/utility/PlayerUtility.h"
#include "engine/offense/OffenseTypes.h"
#include "match/data/Team.h"
#include "match/flow/Instance.h"
#include "match/replay/ReplayManager.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/TranslatedString.h"
#include "ui/UIUtil.h"

COMPONENT(InGameReplayClipItemUI)

namespace {
const Color plainLine(1, 1, 1), currentLine(1, 0.92f, 0.016f), faultyLine(1, 0, 0);
}  // namespace

void InGameReplayClipItemUI::Apply(Shared<Replay::Clip> value) {
    clip = std::move(value);
    const Match::Player* batter = clip ? Match::Instance::attackTeam().FindBatter(clip->batter.cardTID) : nullptr;
    const Match::Player* pitcher = clip ? Match::Instance::defenseTeam().FindPitcher(clip->pitcher.cardTID) : nullptr;
    isWhole = batter && pitcher;
    SetCurrent(false);
    UIUtil::SetActive(label_Pitching, isWhole);
    UIUtil::SetActive(label_Swing, isWhole);
    if (!isWhole)
        return UIUtil::SetText(label_Common, !clip     ? Texts::clipMissing
                                             : !batter ? Texts::clipBatterMissing
                                                       : Texts::clipPitcherMissing);
    ApplyCommon(*batter);
    ApplyPitching(*pitcher);
    ApplySwing();
}

void InGameReplayClipItemUI::SetCurrent(bool isCurrent) {
    UIUtil::SetActive(sprite_Current, isCurrent);
    const Color color = !isWhole ? faultyLine : isCurrent ? currentLine : plainLine;
    for (const auto& label : {label_Common, label_Pitching, label_Swing}) UIUtil::SetColor(label, color);
}

void InGameReplayClipItemUI::ApplyCommon(const Match::Player& batter) {
    const Replay::Point& point = clip->point;
    UIUtil::SetText(
        label_Common, Texts::clipPlay, clip->order, batter.batterIdx() + 1, batter.playerBase->ToYearString(),
        batter.name(), DataCenter::ReplayManager::Clip2String(clip->type),
        Engine::BaseRunnerState(point.before_runnerstate), Engine::BaseRunnerState(point.after_runnerstate),
        point.before_score_A, point.before_score_H, point.after_score_A, point.after_score_H, point.playPoint);
}

void InGameReplayClipItemUI::ApplyPitching(const Match::Player& pitcher) {
    const std::string year = pitcher.playerBase->ToYearString();
    const auto& pitch = clip->pitcher.pitchData;
    if (!pitch) return UIUtil::SetText(label_Pitching, Texts::clipPitcher, year, pitcher.name());
    UIUtil::SetText(label_Pitching, Texts::clipPitch, year, pitcher.name(),
                    Manage::Utility::GetPitchTypeEngString(pitch->pitchTID), pitch->pitchRelease, pitch->pitchPos.x,
                    pitch->pitchPos.y, pitch->ballReachTime);
}

void InGameReplayClipItemUI::ApplySwing() {
    const auto& swing = clip->batter.swingData;
    if (!swing) return UIUtil::SetText(label_Swing, Texts::clipNoSwing);
    const Match::HitInfo& hit = swing->what.hit;
    UIUtil::SetText(label_Swing, Texts::clipSwing, swing->what.hitResult, hit.hitPos.x, hit.hitPos.y, hit.hitPos.z,
                    hit.LRValue, hit.LHValue, hit.hitForce);
}
