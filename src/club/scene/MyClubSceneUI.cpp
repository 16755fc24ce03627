#include "club/scene/MyClubSceneUI.h"

#include "club/scene/MyClubSubTabUI.h"
#include "runtime/object/Reflect.h"

COMPONENT(MyClubSceneUI)

int MyClubSceneUI::GetPath(UIType type) {
    constexpr int templates[] = {10001, 10004, 10048, 10053, 10050, 10052, 10069, 10017, 10014, 10013, 10008,
                                 10011, 10015, 10018, 10058, 10060, 10066, 10073, 10071, 10039, 10041, 9006,
                                 10037, 10029, 10031, 10032, 10030, 9006,  10036, 10035, 10027, 10034, 10028};
    static_assert(std::size(templates) == +UIType::Max);
    return type < UIType::Max ? templates[+type] : 0;
}

void MyClubSceneUI::Init() {
    NewBases(+UIType::Max);
    subTabUI->Init();
}
