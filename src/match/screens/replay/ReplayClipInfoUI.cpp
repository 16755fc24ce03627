#include "match/screens/replay/ReplayClipInfoUI.h"

#include "match/data/Team.h"
#include "match/flow/Instance.h"
#include "match/replay/ReplayManager.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/TranslatedString.h"
#include "ui/UIUtil.h"

COMPONENT(ReplayClipInfoUI)

void ReplayClipInfoUI::Apply(State) { Apply(DataCenter::Inst::replayMgr->replayPlayer.playClip); }

void ReplayClipInfoUI::Apply(const Shared<Replay::Clip>& clip) {
    if (!clip) return UIUtil::SetText(txt_clip, Texts::replayMissing);
    const int batterTID = clip->batter.cardTID;
    const Match::Player* batter = Match::Instance::attackTeam().FindBatter(batterTID);
    if (!batter) return UIUtil::SetText(txt_clip, Texts::replayBatterMissing, clip->order, batterTID);
    UIUtil::SetText(txt_clip, Texts::replayPlay, batter->name(),
                    Engine::BaseRunnerState(clip->point.before_runnerstate), clip->type,
                    Engine::BaseRunnerState(clip->point.after_runnerstate));
}
