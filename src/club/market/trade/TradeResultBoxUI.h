#pragma once
#include "ui/UIBase.h"

class PlayerCard_Large;
class Text;

// The card that a trade has brought. It waits until the player takes it, today or another day.
class TradeResultBoxUI : public UIBase {
public:
    struct SetInfo {
        int cardTID = 0;
        bool isSpecial = false;
        Action<> onRecruit;
        Action<> onClose;  // he has taken it, or goes without
    };

    static void Open(SetInfo setInfo);
    static void Close();

    bool Shuts() override;

private:
    void Apply();
    void ClosePopup();
    void OnClickRecruit() { setInfo.onRecruit(); }

    SetInfo setInfo;
    Ref<SceneObject> fx_General, fx_Special;
    Ref<PlayerCard_Large> card;
    Ref<Text> text_Notice;

    FIELDS(UIBase, fx_General, fx_Special, card, text_Notice)
    METHODS(OnClickRecruit)
};
