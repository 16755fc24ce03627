#include "presentation/park/ParkPlan.h"

#include <glm/gtc/matrix_transform.hpp>

#include "cards/utility/TeamUtility.h"
#include "engine/core/EngineTypes.h"
#include "engine/core/Geometry.h"
#include "engine/tables/StadiumTBL.h"
#include "foundation/tables/ContentsColorTBL.h"
#include "foundation/tables/TableRegister.h"
#include "runtime/base/Format.h"
#include "runtime/draw/MeshMaker.h"

TABLE(ParkLookTBL)

ParkPlan::ParkPlan(int stadiumTID, int homeTeamTID) : shape(FieldShape::Of(stadiumTID)) {
    if (auto stadium = StadiumTBL::GetData(stadiumTID)) {
        name = stadium->info.name;
        key = stadium->info.Key();
        isHomeAtFirst = stadium->info.home == 0;
    }
    auto row = ParkLookTBL::GetData(stadiumTID);
    const ParkLookData look = row ? *row : ParkLookData();
    auto read = [&](const std::string& text) {
        if (auto color = Color::Parse(text)) return *color;
        throw Error(Format("ParkLook.csv, stadium {0}: \"{1}\" is no colour", stadiumTID, text));
    };
    wall = read(look.wall);
    trim = read(look.trim);
    seats = read(look.seats);
    grass = read(look.grass);
    clay = read(look.clay);
    mowing = look.mowing;
    upper.from = std::ceil(float(look.upperDeckFrom) / FieldShape::wallStep) * FieldShape::wallStep;

    auto teams = TeamListTBL::GetDatas();
    auto owner = std::ranges::find(teams, stadiumTID, &TeamListData::teamGround);
    if (owner != teams.end()) club = owner->teamGroupTID;
    if (auto team = TeamListTBL::GetData(homeTeamTID || owner == teams.end() ? homeTeamTID : owner->teamTID)) {
        home = ContentsColorTBL::GetColor(team->teamColorTID);
        homeSecond = ContentsColorTBL::GetColor(Manage::Utility::GetTeamSubColorTID(team->teamGroupTID));
    }
}

float ParkPlan::centreLowered() const {
    constexpr float farFence = 126, byMetre = 0.15f;
    return byMetre * std::max(farFence - shape.centre, 0.0f);
}

void ParkPlan::Ring(MeshMaker& maker, Vec2 low, Vec2 high, float from, float to) const {
    for (float angle = from; angle < to; angle += FieldShape::wallStep) {
        float next = std::min(angle + FieldShape::wallStep, to);
        maker.Quad(shape.AtWall(angle, low.x, low.y), shape.AtWall(angle, high.x, high.y),
                   shape.AtWall(next, high.x, high.y), shape.AtWall(next, low.x, low.y));
    }
}

void ParkPlan::BothSides(MeshMaker& maker, Vec2 low, Vec2 high, float from, float to) const {
    Ring(maker, low, high, from, to);
    Ring(maker, low, high, -to, -from);
}

Mat4 ParkPlan::Standing(float angle, float behind, float height) const {
    float outward = Engine::Heading(shape.AtWall(angle, 1) - shape.AtWall(angle));
    return glm::rotate(glm::translate(Mat4(1), shape.AtWall(angle, behind, height)), glm::radians(outward),
                       Vec3(0, 1, 0));
}
