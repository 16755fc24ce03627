#include "club/scene/MyClubSceneUI.h"
#include "facts/season/SeasonManager.h"
#include "facts/season/SeasonUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/TranslatedString.h"
#include "ui/UIUtil.h"
#include "ui/gallery/ClubGallery.h"

// A plainer loading screen, which follows the season's load by itself.
class MyClubSeasonLoadSceneUI : public UIBase {
public:
    void Loading() { isLoading = true; }

protected:
    void OnStep() override;

private:
    Ref<Text> text_State;
    SeasonLoadState curLoadState = SeasonLoadState::Failed;
    bool isLoading = false;

    FIELDS(UIBase, text_State)
};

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

static const bool isShown = ClubGallery::Add("SeasonLoad", [](const Ref<SceneObject>& stage) {
    UIResc screen(MyClubSceneUI::GetPath(MyClubSceneUI::UIType::SeasonLoad));
    UIBase::MakeUI<MyClubSeasonLoadSceneUI>(stage, screen)->Loading();
});
