#include "modes/championship/official/room/ChampionshipOfficialMemberItemUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(ChampionshipOfficialMemberItemUI)

void ChampionshipOfficialMemberItemUI::ApplyRank(const Shared<Championship::User>& user) {
    constexpr int record = 951015, points = 951016, noPoints = 951017;
    Apply(user);
    if (!user) return;
    UIUtil::SetText(label_Record, record, user->gameCount(), user->winCount, user->drawCount, user->loseCount);
    if (user->gameCount() > 0) {
        UIUtil::SetText(label_Ranking, ToText(user->tryoutRank));
        UIUtil::SetText(label_Point, points, user->tryoutPoint);
    } else {
        UIUtil::SetText(label_Ranking, "–");
        UIUtil::SetText(label_Point, noPoints);
    }
}
