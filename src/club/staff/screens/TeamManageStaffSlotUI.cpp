#include "club/staff/screens/TeamManageStaffSlotUI.h"

#include "cards/utility/TextUtility.h"
#include "club/staff/screens/StaffUtility.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/Staff.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/pictures/CardImages.h"
#include "ui/style/UILabel.h"

COMPONENT(TeamManageStaffSlotUI)

using Manage::Utility::GetString;
using Manage::Utility::GetStringFormat;

void TeamManageStaffSlotUI::Apply(const MyClubStaffConstData& row, const MyClub::TeamStaffInfo& post) {
    data = &row;
    isPostTaken = post.isValid();
    isHired = isPostTaken && post.grade() == row.grade;
    UIUtil::SetImage(image_Bg, UIUtil::GetAtlas("Staff"), row.rescBg);
    UIUtil::SetImage(image_Icon, UIUtil::GetAtlas("Staff"), row.rescIcon);
    UIUtil::SetText(text_Name, "{0} {1}", MyClub::Utility::GetStaffGradeName(row.grade), GetString(row.stringID));
    text_Name->SetColorOption(ColorUnit::State(int(row.grade)));
    UIUtil::SetText(text_Rate, "+{0}%", row.nRate);
    UIUtil::SetText(text_Eff, Texts::farmCoachEffect + +row.type - +MyClub::StaffKind::Farm, row.nRate);
    UIUtil::SetText(text_Term, Texts::forSoManyDays, int(TimeSpan::Of(0, 0, row.expireTime).totalDays()));
    UIUtil::SetText(text_Money, Manage::Utility::GetMoneyText(MyClub::Utility::GetSalary(row.moneyValue)));
    Manage::Utility::SetMoneyIcon(image_MoneyIcon, row.moneyType);

    UIUtil::SetActive(go_Offer, !isHired);
    UIUtil::SetActive(go_Hired, isHired);
    UIUtil::SetActive(go_Welcome, false);
    contract.Watch(isHired ? post.remainTimer : ExpireTimer());
    ShowTime();
}

void TeamManageStaffSlotUI::Welcome() { UIUtil::SetActive(go_Welcome, isHired); }

void TeamManageStaffSlotUI::OnHidden() { UIUtil::SetActive(go_Welcome, false); }

void TeamManageStaffSlotUI::ShowTime() { UIUtil::SetText(text_RemainTime, Texts::contractTimeLeft, contract.text()); }

void TeamManageStaffSlotUI::OnFrame() {
    auto tick = contract.Update();
    if (tick == Countdown::Tick::Changed) ShowTime();
    if (tick == Countdown::Tick::Over) onExpire(*data);
}

void TeamManageStaffSlotUI::OnClickRecruit() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    auto post = GetString(data->stringID);
    auto question =
        MessageBoxData::Ask(GetStringFormat(isPostTaken ? Texts::askToReplaceStaff : Texts::askToHire,
                                            MyClub::Utility::GetStaffGradeName(data->grade), post),
                            Bind(this, [this, row = data] { onClickRecruit(*row); }),
                            GetStringFormat(isPostTaken ? Texts::titleReplaceStaff : Texts::titleHire, post));
    auto priceIn = [&](MoneyType type) {
        return type == data->moneyType ? MyClub::Utility::GetSalary(data->moneyValue) : -1;
    };
    question.AddMoney(priceIn(MoneyType::Gold), priceIn(MoneyType::Cash), priceIn(MoneyType::Mileage));
    MessageBoxUI::Open(std::move(question));
}
