#pragma once
#include "runtime/base/Enum.h"
#include "ui/UIManager.h"
#include "ui/pictures/SkinPicture.h"

// Holds a screen for each scene within the quick match, made when it is first asked for.
class QuickMatchSceneUIX : public UIManager {
public:
    NESTED_ENUM(UIType, vsCom, vsUser, vsFriend, MatchResult, MatchStart, Max)

    void Init() override { NewBases(+UIType::Max); }

    template <class T>
    Ref<T> ActiveSubSceneUI(UIType type, bool isShown = true) {
        constexpr int templates[] = {12040, 12050, 12060, 12039, 12038};
        if (lobbyPicture && type <= UIType::vsFriend)
            lobbyPicture->Show(SkinType(+SkinType::QuickMatch_Lobby_0 + +type));
        auto ui = Active<T>(+type, UIResc(templates[+type]), contentRoot, false);
        if (ui) ui->SetActive(isShown);
        return ui;
    }

private:
    Ref<SceneObject> contentRoot;
    Ref<SkinPicture> lobbyPicture;  // another one for each way to find an opponent

    FIELDS(UIManager, contentRoot, lobbyPicture)
};
