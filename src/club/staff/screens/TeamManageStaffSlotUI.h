#pragma once
#include "facts/club/staff/TeamStaff.h"
#include "ui/UIBase.h"
#include "ui/widgets/Countdown.h"

class Image;
class Text;
class UILabel;

// One grade of one post: an offer, or the person who is hired.
class TeamManageStaffSlotUI : public UIBase {
public:
    void Apply(const MyClubStaffConstData& row, const MyClub::TeamStaffInfo& post);
    void Welcome();  // when it shows who is hired

    Action<const MyClubStaffConstData&> onClickRecruit, onExpire;

protected:
    void OnFrame() override;
    void OnHidden() override;

private:
    void ShowTime();
    void OnClickRecruit();

    Ref<Image> image_Bg, image_Icon, image_MoneyIcon;
    Ref<Text> text_Rate, text_Eff, text_RemainTime, text_Money, text_Term;
    Ref<UILabel> text_Name;
    Ref<SceneObject> go_Offer, go_Hired, go_Welcome;
    Row<MyClubStaffConstData> data;
    Countdown contract;
    bool isHired = false, isPostTaken = false;

    FIELDS(UIBase, image_Bg, image_Icon, image_MoneyIcon, text_Name, text_Rate, text_Eff, text_RemainTime, text_Money,
           text_Term, go_Offer, go_Hired, go_Welcome)
    METHODS(OnClickRecruit)
};
