#pragma once
#include <string>
#include <unordered_map>

#include "engine/tables/StadiumTBL.h"
#include "runtime/base/Color.h"
#include "runtime/base/Enum.h"
#include "runtime/object/Ref.h"

class SceneObject;

// The names under which the teams' pictures for the stadium are cached.
ENUM(res_stadium, flag_away, flag_home, flag_korea, dugout_away, dugout_home)

namespace Match {
struct SetInfo;

// Ties a match to the stadium in the scene: finds its objects by name, and gives flags and dugouts the teams' colours.
class StadiumManager {
public:
    static Row<StadiumData> StadiumOrDefault(int stadiumTID);
    // Builds the match's stadium into the scene, in its weather and at its time of day. False when there is none.
    static bool LoadStadium(const SetInfo& setInfo, int homeTeamTID);

    // Once the stadium stands and the teams' pictures are cached. A tool takes devTID, and dresses nothing.
    void Initialize(bool isTool = false);
    void Destroy() { *this = {}; }

    Ref<SceneObject> FindStadiumObject(const std::string& name) const;
    void SetDugoutActive(bool isOn) const;
    Ref<SceneObject> DugoutOf(bool isHomeTeam) const { return isHomeTeam ? homeDugout : awayDugout; }
    void Cheer(float share) const;  // of the spectators
    void Watch(Vec3 ball) const;    // as they do
    Color Clay() const;

    Row<StadiumData> stadiumData;
    Ref<SceneObject> stadiumObject;
    int devTID = 0;

private:
    void Index(const SceneObject& parent);
    Ref<SceneObject> Dress(std::string_view name, res_stadium texture) const;

    std::unordered_map<std::string, Ref<SceneObject>> hashObject;
    Ref<SceneObject> awayDugout, homeDugout;
};
}  // namespace Match
