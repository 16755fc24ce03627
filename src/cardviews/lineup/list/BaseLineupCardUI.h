#pragma once
#include "cardviews/lineup/LineupUI.h"
#include "ui/UIBase.h"

class PlayerCard_Normal;

// A card in a list of the lineup screens: a tap is passed on, a long press opens its detail box.
class BaseLineupCardUI : public UIBase {
public:
    const Shared<PlayerBase>& player() const { return playerBase; }
    const Ref<PlayerCard_Normal>& normalCardUI() const { return cardUI; }
    int cardUID() const;  // 0 without a card

    void SetSelect(bool value, LineupUI::CardSelect frame = LineupUI::CardSelect::Main);
    virtual void SetCard();  // shows it again, after it changed
    void EnableLongPress(bool value);

    Action<Shared<PlayerBase>> onSelectPlayer, onLongPress;
    Action<> onSelectEmpty;

protected:
    void OnCreated() override;
    void Show(const Shared<PlayerBase>& card);  // unselected

    Ref<PlayerCard_Normal> cardUI;
    Shared<PlayerBase> playerBase;
    struct {
        bool isMyPlayer = false, isUseTab = false;
        int teamTID = 0;
    } detail;  // what its detail box is told

private:
    void OnLongPressEvent(Shared<PlayerBase> card);

    FIELDS(UIBase, cardUI)
};
