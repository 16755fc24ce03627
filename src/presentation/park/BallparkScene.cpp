#include "engine/tables/StadiumTBL.h"
#include "foundation/tables/AppTables.h"
#include "presentation/park/Ballpark.h"
#include "runtime/object/Reflect.h"
#include "runtime/world/Camera.h"

// Shows the league's parks one after the other, from several seats.
class BallparkScene : public Component {
public:
    void ShowNextGround();
    void ShowNextSeat();

protected:
    void OnCreated() override { AppTables::Initialize(); }

private:
    Ref<Ballpark> park;
    size_t seat = 0;

    FIELDS(Component, park)
    METHODS(ShowNextGround, ShowNextSeat)
};

COMPONENT(BallparkScene)

void BallparkScene::ShowNextGround() {
    auto all = StadiumTBL::GetDatas();
    if (all.empty()) return;
    auto shown = std::ranges::find(all, park->stadiumTID, &StadiumData::TID);
    park->Build(all[shown == all.end() ? 0 : size_t(shown - all.begin() + 1) % all.size()].TID);
}

void BallparkScene::ShowNextSeat() {
    struct Seat {
        Vec3 at, looksAt;
        float fieldOfView;
    };
    constexpr Seat seats[] = {
        {{0, 1.6f, -4}, {0, 0, 7.5f}, 37.8f},  // the catcher's
        {{0, 14, -18}, {0, 0, 30}, 50},        // high behind home
        {{0, 55, -70}, {0, 0, 45}, 45},        // from the air
        {{2, 3, 38}, {0, 1.6f, 0}, 14},        // over the pitcher's shoulder
        {{14, 1.7f, 4}, {29, 1.8f, -4}, 40},   // the dugout
        {{0, 10, 95}, {0, 20, 139}, 40},       // the big screen
        {{20, 6, 45}, {66, 5, 76}, 45},        // the right-field corner
    };
    auto camera = Camera::Main();
    if (!camera) return;
    const Seat& next = seats[++seat % std::size(seats)];
    camera->object().SetPosition(next.at);
    camera->object().LookAt(next.looksAt);
    camera->fieldOfView = next.fieldOfView;
}
