#include "club/season/flow/MyClubSeasonLoadSceneUI.h"

#include "facts/season/SeasonUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/TranslatedString.h"
#include "ui/UIUtil.h"

COMPONENT(MyClubSeasonLoadSceneUI)

void MyClubSeasonLoadSceneUI::OnStep() {
    constexpr int texts[] = {Texts::loadingSeason,       Texts::loadingSeason,   Texts::loadingClubs,
                             Texts::loadingClubsRecords, Texts::loadingSchedule, 0,
                             Texts::seasonBeginsSoon};  // by state
    const SeasonLoadState state = MyClub::Utility::seasonMgr().loadState;
    isLoading = isLoading && state <= SeasonLoadState::Complete;
    if (!isLoading || state == curLoadState) return;
    curLoadState = state;
    if (texts[+state]) UIUtil::SetText(text_State, texts[+state]);
}
