/*
 * Reveals the waiting candidate with card, name and a sound that fits his rank, before the details
 * are shown.
 */
#include "club/coach/boxes/HeadCoachResultBoxUnpackPage.h"

#include "club/coach/boxes/HeadCoachController.h"
#include "club/coach/screens/CoachCard.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(HeadCoachResultBoxUnpackPage)

void HeadCoachResultBoxUnpackPage::Apply() {
    auto& candidate = MyClub::HeadCoachController::keptHeadCoach();
    coachCard->SetCoach(candidate.TID());
    UIUtil::SetText(text_Name, candidate.coachNameIncludedGrade());
    // Exactly one of the two cases is active, and the sound below follows the same test, so
    // picture and sound agree.
    UIUtil::SetActive(case_General, !candidate.isSpecial());
    UIUtil::SetActive(case_Special, candidate.isSpecial());
    AppSound::PlayUISound(candidate.isSpecial() ? UIEffectSound::HeadCoachRecruit_S
                                                : UIEffectSound::HeadCoachRecruit_G);
}
