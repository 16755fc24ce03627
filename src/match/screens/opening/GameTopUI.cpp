#include "match/screens/opening/GameTopUI.h"

#include "match/data/GameInfo.h"
#include "match/flow/Instance.h"
#include "runtime/object/Reflect.h"

COMPONENT(GameTopUI)

bool GameTopUI::IsShownIn(State state) const {
    using enum Match::GameStateType;
    if (state == Pause) return !Match::Instance::gameInfo().isMyPause;
    return (state >= StartWait && state <= AttackLineupInfo) ||
           IsAnyOf(state, RankerInfo, BatterAdmission, ChangeInning, ChangeInningEnd, GameEnd, GameExit);
}
