#pragma once
#include "runtime/base/Enum.h"
#include "runtime/object/Event.h"
#include "runtime/object/SceneObject.h"
#include "runtime/object/Shared.h"

class PopupFrameRC;
struct Sprite;

// A popup's window: it draws the frame that all popups of its type share behind what is in it.
class PopupFrameUI : public Component {
public:
    NESTED_ENUM(Type, Full, Middle, Small)

    void Init();  // makes the frame, once; by itself when it is shown for the first time
    void SetTitle(std::string_view title);
    void SetTitle(int stringID);
    void SetIcon(const Shared<Sprite>& icon);
    void SetTeamLogoByTeamTID(int teamTID);  // 0: none
    void SetTeamLogoByTeamGroupTID(int teamGroupTID);
    void SetCloseButton(bool value);

    Event<> onClickClose;

protected:
    void OnCreated() override { Init(); }

private:
    Type frameType = Type::Small;
    std::string title;  // where there is no text of that id
    int titleID = 0, teamGroupTID = 0;
    Shared<Sprite> icon;
    Ref<PopupFrameRC> frameRc;

    FIELDS(Component, frameType, title, titleID, teamGroupTID, icon, onClickClose)
};
