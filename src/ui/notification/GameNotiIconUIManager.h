#pragma once
#include "ui/RefreshEach.h"
#include "ui/notification/GameNotiIconUI.h"

// The dots on all buttons. A button holds one only while it shows it.
class GameNotiIconUIManager {
public:
    static void AddNotiIcon(GameNotiIconUI& icon);
    static void DelNotiIcon(GameNotiIconUI& icon);
    static void SettingIcon(GameNotiIconUI& icon);  // lends it a dot
    static void DeleteIcon(GameNotiIconUI& icon);   // takes that back
    static void Refresh();                          // the news have changed

private:
    static inline RefreshEach<GameNotiIconUI> iconUIs;
};
