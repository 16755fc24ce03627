#pragma once
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class Button;
class Image;
class MyClubPromoteEnhanceStatUI;
class MyClubPromoteSelectCardUI;
class PlayerBase;
class Roster;
class Text;
class UILabel;

// The card to enhance, the copy that it takes, and what the attempt costs and promises.
class MyClubPromoteEnhanceUI : public UIBase {
public:
    void Init() override;
    void ApplyTargetCardUI(const Shared<PlayerBase>& card);  // empties the other place
    void ApplyMaterialCardUI(const Shared<PlayerBase>& card);
    void SetHasPairs(bool value);        // without any it says where copies come from
    void Refresh(const Roster& roster);  // both places are empty once the copy is used up

    Action<> onClickTar;
    Action<Shared<PlayerBase>> onClickMat;                     // the target, or none
    Action<Shared<PlayerBase>, Shared<PlayerBase>> onEnhance;  // target and material

private:
    void ApplyEnhanceCount(const Shared<PlayerBase>& target);
    void ApplyEnhanceData(const Shared<PlayerBase>& target, const Shared<PlayerBase>& material);
    void ApplyOdds(const PlayerBase& target, const PlayerBase& material);
    void OnClickEnhance();

    Ref<MyClubPromoteSelectCardUI> tarcardUI, matcardUI;
    Ref<MyClubPromoteEnhanceStatUI> statGroupUI;
    Ref<SceneObject> obj_empty, go_Choose, go_NoPair;
    Ref<Button> btnEnhance;
    Ref<Text> txtcurEnhance, txtnextEnhance, txtCost, txtShieldItem;
    Ref<UILabel> txtenhanceProb;
    Ref<Image> imgGold;

    FIELDS(UIBase, tarcardUI, matcardUI, statGroupUI, obj_empty, go_Choose, go_NoPair, btnEnhance, txtcurEnhance,
           txtnextEnhance, txtCost, txtShieldItem, txtenhanceProb, imgGold)
    METHODS(OnClickEnhance)
};
