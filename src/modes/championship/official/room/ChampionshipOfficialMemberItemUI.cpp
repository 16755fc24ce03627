/*
 * Adds games, rank and points to an entrant's row in the ranking of the tryouts.
 */
#include "modes/championship/official/room/ChampionshipOfficialMemberItemUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/ChampionshipOfficials.h"
#include "ui/UIUtil.h"

COMPONENT(ChampionshipOfficialMemberItemUI)

void ChampionshipOfficialMemberItemUI::ApplyRank(const Shared<Championship::User>& user) {
    // The base gets an empty user too, and only then does the row stop.
    Apply(user);
    if (!user) return;
    UIUtil::SetText(label_Record, Texts::memberWonLost, user->gameCount(), user->winCount, user->drawCount,
                    user->loseCount);
    // Before his first game a dash stands in place of tryoutRank, whatever it holds.
    if (user->gameCount() > 0) {
        UIUtil::SetText(label_Ranking, ToText(user->tryoutRank));
        UIUtil::SetText(label_Point, Texts::memberPoints, user->tryoutPoint);
    } else {
        UIUtil::SetText(label_Ranking, "–");
        UIUtil::SetText(label_Point, Texts::noPointsYet);
    }
}
