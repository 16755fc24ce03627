#pragma once
#include "facts/today/PickData.h"
#include "ui/UIBase.h"

class Image;
class PlayerBase;
class PlayerCard_Large;
class Text;
class UnitPlayerUI;
class UnitRecordUI;

// A player who can be picked today: his season, his last game, what he earned with it and who believes in him.
class Today1PickPlayerDetailUI : public UIBase {
public:
    static void Open(int playerTID);  // nothing for who doesn't play today
    static void Close();
    void OnBackKey() override { OnClickClose(); }

private:
    void Apply(const Today::PickPlayerData& player);
    void ShowRecords(PlayerBase& card, const Today::PickPlayerData& player);
    void OnClickClose();

    Ref<UnitRecordUI> seasonRecUI, lastMatchRecUI;
    Ref<UnitPlayerUI> playerUI;
    Ref<PlayerCard_Large> uiCard;
    Ref<Image> img_teamLogo;
    Ref<SceneObject> go_Tendency;
    Ref<Text> txt_point, txt_pickRate, txt_tendency, txt_seasonRecTitle;

    FIELDS(UIBase, seasonRecUI, lastMatchRecUI, playerUI, uiCard, img_teamLogo, go_Tendency, txt_point, txt_pickRate,
           txt_tendency, txt_seasonRecTitle)
    METHODS(OnClickClose)
};
