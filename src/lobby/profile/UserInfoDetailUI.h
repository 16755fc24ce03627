#pragma once
#include "ui/controls/PageTrigger.h"

class Image;
class Slider;
class Text;

// The first page of a profile: name, level, emblem, lobby skin, and the short records.
class UserInfoDetailUI : public PageUnit {
public:
    using PageUnit::Apply;
    void Init() override;
    void Apply() override;

private:
    void ApplyExpUI(int64_t accountExp);
    void ApplyLooks(int emblemTID, int skinTID);
    void OnClickNameChange();
    void OnClickOpenEmblemBoxUI();
    void OnClickOpenSkinBoxUI();
    void OnClickGoUnion();

    Ref<Text> txtUserName, txtLevel, text_EXPUI, txtUnionName, txtEmblem, txtSkin;
    Ref<Image> imgUserEmblem, imgEmblem, imgUserInfoSkin, imgSkin;
    Ref<Slider> expGaugeUI;
    Ref<SceneObject> goNotiIcon;
    std::vector<Ref<SceneObject>> onlyMine;
    Ref<PageTrigger> simpleRecordUI;

    FIELDS(PageUnit, txtUserName, txtLevel, text_EXPUI, txtUnionName, txtEmblem, txtSkin, imgUserEmblem, imgEmblem,
           imgUserInfoSkin, imgSkin, expGaugeUI, goNotiIcon, onlyMine, simpleRecordUI)
    METHODS(OnClickNameChange, OnClickOpenEmblemBoxUI, OnClickOpenSkinBoxUI, OnClickGoUnion)
};
