#include "cards/tables/TeamListTBL.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Club.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/widgets/UnitScrollRectUI.h"

// The season of the teams on offer. There is no other to choose, so its list stays shut.
class TeamSelectYearUI : public UIBase {
public:
    void Init() override;

private:
    void OnClickList();

    Ref<Text> text_Year;
    Ref<UnitScrollRectUI> unitScrollRect;

    FIELDS(UIBase, text_Year, unitScrollRect)
    METHODS(OnClickList)
};

COMPONENT(TeamSelectYearUI)

void TeamSelectYearUI::Init() {
    constexpr int seasons = 10;
    const int latest = std::ranges::max(TeamListTBL::GetDatas(), {}, &TeamListData::year).year();
    UIUtil::SetText(text_Year, "{0}", latest);
    unitScrollRect->Init();
    for (int back = 0; back < seasons; ++back) UIUtil::SetText(unitScrollRect->AddItem<Text>(), "{0}", latest - back);
    unitScrollRect->SetActive(false);
}

void TeamSelectYearUI::OnClickList() { MessageBoxUI::Open(MsgType::Ok, Texts::noOtherSeason); }
