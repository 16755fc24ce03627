#include "match/screens/replay/ReplayClipInfoUI.h"

#include "match/data/Team.h"
#include "match/flow/Instance.h"
#include "match/replay/ReplayManager.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(ReplayClipInfoUI)

void ReplayClipInfoUI::Apply(State) { Apply(DataCenter::Inst::replayMgr->replayPlayer.playClip); }

void ReplayClipInfoUI::Apply(const Shared<Replay::Clip>& clip) {
    constexpr int noClipText = 898709, noBatterText = 898710, playText = 898711;
    if (!clip) return UIUtil::SetText(txt_clip, noClipText);
    const int batterTID = clip->batter.cardTID;
    const Match::Player* batter = Match::Instance::attackTeam().FindBatter(batterTID);
    if (!batter) return UIUtil::SetText(txt_clip, noBatterText, clip->order, batterTID);
    UIUtil::SetText(txt_clip, playText, batter->name(), Engine::BaseRunnerState(clip->point.before_runnerstate),
                    clip->type, Engine::BaseRunnerState(clip->point.after_runnerstate));
}
