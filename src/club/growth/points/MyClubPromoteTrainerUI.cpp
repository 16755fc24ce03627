#include "club/growth/points/MyClubPromoteTrainerUI.h"

#include "cards/utility/TextUtility.h"
#include "facts/club/MyClubManager.h"
#include "facts/club/staff/TeamStaff.h"
#include "foundation/app/DataCenter.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/PointChange.h"
#include "ui/UIUtil.h"
#include "ui/style/UISprite.h"

COMPONENT(MyClubPromoteTrainerUI)

const MyClub::TeamStaffInfo* MyClubPromoteTrainerUI::Hired() {
    auto& trainer = DataCenter::Inst::myClubMgr->teamStaff->trainer;
    return trainer.isValid() && !trainer.remainTimer.isExpire() ? &trainer : nullptr;
}

void MyClubPromoteTrainerUI::Apply() {
    isExpire = !Hired();
    Refresh();
}

void MyClubPromoteTrainerUI::OnFrame() {
    if (isExpire) return;
    if (auto* trainer = Hired()) {
        if (trainer->remainTimer.seconds() != shownSeconds) Refresh();
        return;
    }
    DataCenter::Inst::myClubMgr->ClearTrainer();
    Apply();
    onExpire();
}

void MyClubPromoteTrainerUI::Refresh() {
    auto* trainer = Hired();
    UIUtil::SetActive(go_TrainerEff, trainer);
    image_Staff->SetColorOption(trainer ? ColorUnit::State::Custom0 : ColorUnit::State::Normal);
    if (!trainer) return UIUtil::SetText(text_Staff, Texts::noTrainer);
    shownSeconds = trainer->remainTimer.seconds();
    UIUtil::SetText(text_Staff, Texts::trainerAdds, MyClub::Utility::GetStaffGradeName(trainer->grade()),
                    trainer->rate() * 100, Manage::Utility::ToExpireTimerString_Colon(trainer->remainTimer));
}
