#pragma once
#include "presentation/park/ParkMeshes.h"
#include "runtime/world/WorldPart.h"

class Material;
class MeshRenderer;

// The ground of every match. It builds what stands there; the widget HomePark lights it.
class Ballpark : public WorldPart {
public:
    NESTED_ENUM(Weather, Clear, Rain, Clouds)

    static bool isWet();  // while it rains

    // The names of the places below a dugout where somebody may wait.
    static constexpr std::string_view atRail = "AtRail", onBench = "OnBench";

    // Puts one into the scene, under the name by which the stadiums' rows know it.
    static Ref<Ballpark> Open(int stadiumTID, int homeTeamTID = 0);

    int time = 0;        // the step of light it opens with
    int stadiumTID = 0;  // whose fences and colours it has

    void Build(int stadiumTID, int homeTeamTID = 0);
    const ParkPlan& plan() const { return *plan_; }
    // From here on a step of light is a half inning: the day goes on from one time of the tables to the other.
    void LightMatch(Weather weather, float fromTime, float toTime);

    // That share of the spectators jumps to its feet, and soon sits down again; with 0 at once.
    void Cheer(float share);
    // Those behind home plate look after the ball, duck where it comes near, and lean forward when much hangs on it.
    void Watch(Vec3 ball, bool isTense);
    // Every seat behind the fence is taken until it is over, and those around the landing can be seen from near.
    void AwaitHomeRun(Vec3 landing);
    void EndHomeRun();
    bool awaitsHomeRun() const { return catchers.radius > 0; }

    void ShowTime(int step);
    void ShowWeather(int weather);
    void ShowQuality(int quality);

    void AddTo(RenderScene& scene) override;

protected:
    void OnCreated() override;
    void OnStarted() override;
    void OnFrame() override;
    void OnRemoved() override;

private:
    Material& guests() const;  // who have the best seats
    void BuildField();
    void BuildSigns();
    void BuildDressing();
    void BuildDugout(std::string_view name, float side, const std::string& picture);
    SceneObject& Dress(std::string_view name, Shared<Mesh> mesh, std::string_view shader, const std::string& picture);

    std::optional<ParkPlan> plan_;
    Ref<MeshRenderer> ground, marks, wall, net, signs, stands, fans, screen, outside, towers, bulbs, halos;
    Ref<SceneObject> dressing;  // flags and benches, which a match gives its teams' colours
    std::vector<ParkMeshes::Block> spectators;
    ParkMeshes::Block catchers;  // of a home run, in the places of spectators
    float cheer = 0, risen = 0;  // who wants to stand, and who does
    bool tense = false;
    float leaning = 0;  // forward
    Vec3 watched{0};    // the ball
    bool isFlying = false;
    float reaching = 0;  // for it, until somebody has it
    Vec3 danger{0};      // which way one last flew at them, in x and z, and how much it still frightens them
    float ducked = 0;

    FIELDS(WorldPart, time, stadiumTID, ground, marks, wall, net, signs, stands, fans, screen, outside, towers, bulbs,
           halos, dressing)
    METHODS(ShowTime, ShowWeather, ShowQuality)
};
