#include "match/screens/opening/GameRankerInfoUI.h"

#include "facts/challenge/ChallengeManager.h"
#include "facts/challenge/ChallengeUtility.h"
#include "match/screens/opening/Introductions.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/pictures/TeamArt.h"

COMPONENT(GameRankerInfoUI)

void GameRankerInfoUI::Apply(State) {
    const auto& ranker = ChallengeManager::Inst().weeks.selRanker;
    if (!ranker) return;
    const auto mark = Match::Introductions::LargeMarkOf(ranker->teamTID);
    UIUtil::SetText(txt_RankerName, ranker->accountName);
    UIUtil::SetImage(img_logo, mark ? mark : Manage::Utility::GetSpriteTeamMark700("S_T_001"));
    UIUtil::SetText(txt_weekDay, Challenge::GetWeekDayFullNameID(ranker->weekDay));
    UIUtil::SetText(txt_desc, Challenge::GetRankerRankString(ranker->rankType, ranker->rankValue));
    AppSound::PlayUISound(UIEffectSound::InGameRankerInfo);
}
