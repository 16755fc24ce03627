#pragma once
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class Button;
class Image;
class PageSnap;
class Text;
struct UserSkinListData;

// A lobby skin in large, on two pages: through the day, and as it would look now. Its owner makes it from RESC_ID.
class UserInfoSkinPreviewUI : public UIBase {
public:
    static constexpr int RESC_ID = 15003;

    void Apply(int skinTID);  // once it is shown
    bool Shuts() override;

private:
    void ApplyName();
    void OnPageChanging(int page);
    void OnClickPrev();
    void OnClickNext();
    void OnClickClose() { Shuts(); }

    Ref<Text> txtSkinName;
    Ref<PageSnap> scrollSkin;
    Ref<Image> imgDay, imgNow;
    Ref<Button> button_Prev, button_Next;
    Row<UserSkinListData> skinData;

    FIELDS(UIBase, txtSkinName, scrollSkin, imgDay, imgNow, button_Prev, button_Next)
    METHODS(OnPageChanging, OnClickPrev, OnClickNext, OnClickClose)
};
