#pragma once
#include "facts/lobby/DashBoardManager.h"
#include "ui/controls/PageTrigger.h"

class Button;
class Image;
class Slider;
class Text;
class UserSimpleRecordUI;

// The first page of a profile: name, level, emblem, lobby skin, union, and the short records. Its buttons are the
// box's.
class UserInfoDetailUI : public PageUnit {
public:
    using PageUnit::Apply;
    void Init() override;
    void Apply() override;
    void RefreshNoti(bool isActive);

private:
    using Account = DashBoardManager::Account;
    void ApplySkin(const Account& account);
    void ApplyExpUI(const Account& account);
    void ApplyUnion(bool isMine);
    void ApplyEmblem(const Account& account);

    Ref<Text> txtUserName, txtLevel, text_EXPUI, txtUnionName, txtEmblem, txtSkin;
    Ref<Image> imgUserEmblem, imgEmblem, imgUserInfoSkin, imgSkin;
    Ref<Button> btnChangeEmblem, btnGoUnion;
    Ref<Slider> expGaugeUI;
    Ref<SceneObject> goNotiIcon;
    Ref<UserSimpleRecordUI> simpleRecordUI;

    FIELDS(PageUnit, txtUserName, txtLevel, text_EXPUI, txtUnionName, txtEmblem, txtSkin, imgUserEmblem, imgEmblem,
           imgUserInfoSkin, imgSkin, btnChangeEmblem, btnGoUnion, expGaugeUI, goNotiIcon, simpleRecordUI)
};
