#include "club/staff/screens/TeamManageStaffSceneUI.h"

#include "club/staff/screens/StaffUtility.h"
#include "club/staff/screens/TeamManageStaffSlotUI.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Staff.h"
#include "ui/UIUtil.h"
#include "ui/app/AppScene.h"
#include "ui/frames/TabFrameUI.h"

COMPONENT(TeamManageStaffSceneUI)

namespace {
struct StaffPage {
    MyClub::StaffKind post;
    int title, description, contentsID;
    Notification::Type ranOut;
};
constexpr StaffPage staffPages[] = {
    {MyClub::StaffKind::Scouter, Texts::scout, Texts::aboutScout, 0, Notification::Type::MyClubScouter},
    {MyClub::StaffKind::Farm, Texts::farmCoach, Texts::aboutFarmCoach, 10010401, Notification::Type::MyClubFarmCoach},
    {MyClub::StaffKind::Trainer, Texts::trainer, Texts::aboutTrainer, 10010403, Notification::Type::MyClubTrainer}};
}  // namespace

void TeamManageStaffSceneUI::Init() {
    tabFrameUI->Init();
    for (int i = 0; auto& page : staffPages) {
        tabFrameUI->SetTab(i, {.titleStringTID = page.title,
                               .index = i,
                               .contentsID = page.contentsID,
                               .notiTypes = {page.ranOut},
                               .onClickIndex = Bind(this, &TeamManageStaffSceneUI::OnClickTap)});
        ++i;
    }
    tabFrameUI->Apply();
    for (auto& slot : uiSlots) {
        slot->onClickRecruit = Bind(this, [this](const MyClubStaffConstData& row) { onClickRecruit(row); });
        slot->onExpire = Bind(this, [this](const MyClubStaffConstData& row) { onExpire(row); });
    }
}

void TeamManageStaffSceneUI::Apply() { tabFrameUI->SelectTab(AppScene::SubTab()); }

void TeamManageStaffSceneUI::OnClickTap(int page) {
    curType = UIType(page);
    tabFrameUI->Refresh();
    auto& post = *DataCenter::Inst::myClubMgr->teamStaff->Find(staffPages[page].post);
    MyClub::Utility::TellEndOfContract(staffPages[page].ranOut, post.isValid() && !post.remainTimer.isExpire());
    Refresh();
}

void TeamManageStaffSceneUI::Refresh() {
    auto& page = staffPages[int(curType)];
    auto& post = *DataCenter::Inst::myClubMgr->teamStaff->Find(page.post);
    if (post.isValid() && post.remainTimer.isExpire()) onExpire(*post.coachInfo);  // the post is free then

    UIUtil::SetText(text_Desc, page.description);
    auto offers = MyClubStaffConstTBL::GetListByType(page.post);
    for (size_t i = 0; i < uiSlots.size(); ++i) {
        uiSlots[i]->SetActive(i < offers.size());
        if (i < offers.size()) uiSlots[i]->Apply(offers[i], post);
    }
}

void TeamManageStaffSceneUI::Welcome() {
    for (auto& slot : uiSlots) slot->Welcome();
}
