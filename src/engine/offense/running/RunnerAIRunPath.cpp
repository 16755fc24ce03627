/*
 * Builds the curved running paths from the table and answers where a runner is after a given
 * distance on one. Each section is a straight part followed by a curve, which is measured in
 * pieces so that distance can be turned into a place on it. Initialize must come before the rest,
 * and a new start rebuilds the sections that leave that base.
 */
#include "engine/offense/running/RunnerAIRunPath.h"

#include "engine/field/CalculateUtility.h"

namespace Tavo::Mechanism {
namespace {
Vec3 GetScalingPosition(const RunPathData& path, RunPathData::Mark min, RunPathData::Mark max, float blend) {
    return CalculateUtility::CalcCurveMarkPoint(path.startPos, path.endPos, glm::mix(min.angle, max.angle, blend),
                                                glm::mix(min.dist, max.dist, blend));
}

bool LeavesStartBase(const RunPathData& path, MBaseType base) {
    return path.stdBase == +base && path.sectionStartBase == +base;
}

// It stops at zero, so a curve never changes sides: 7 less 5 is 2, and -3 less 5 is 0.
float TowardZero(float value, float by) { return value > 0 ? std::max(value - by, 0.0f) : std::min(value + by, 0.0f); }
}  // namespace

Vec3 RunPathSection::CurvePoint(float share) const {
    float rest = 1 - share;
    return rest * rest * startCurvePos + 2 * share * rest * bezierCurvePos + share * share * endPos;
}

Vec3 RunPathSection::PointAt(float distance) const {
    float straight = linearDist();
    if (distance < straight) return Lerp(startPos, startCurvePos, distance / straight);
    distance -= straight;
    for (size_t piece = 0; piece < curveSectionList.size(); ++piece) {
        float length = curveSectionList[piece];
        // Each piece covers an equal share of the curve, whatever its length. With four pieces of
        // 10, a distance of 15 is halfway through the second, a share of 1.5 / 4 = 0.375. A piece
        // without length is skipped, as it can't be divided by.
        if (length > 0 && distance <= length) return CurvePoint((piece + distance / length) / curveSectionList.size());
        distance -= length;
    }
    return endPos;
}

void RunnerAIRunPath::Initialize(float curve, float line, float speed) {
    curveBlend = curve;
    linearBlend = line;
    runSpeed = speed;
    // A later call changes only the blends and the speed. Sections that exist keep their shape
    // until they are next rebuilt.
    if (!sections.empty()) return;
    sections.reserve(RunPathTBL::GetDatas().size());
    for (const RunPathData& row : RunPathTBL::GetDatas()) Build_Path(sections.emplace_back(RunPathSection{row}));
}

void RunnerAIRunPath::Build_Path(RunPathSection& section) const {
    bool hasStraightPart = section.linearMin.dist != 0 || section.linearMax.dist != 0;
    section.bezierCurvePos = GetScalingPosition(section, section.curveMin, section.curveMax, curveBlend);
    section.startCurvePos = hasStraightPart
                                ? GetScalingPosition(section, section.linearMin, section.linearMax, linearBlend)
                                : section.startPos;
    section.totalDist = section.linearDist();

    // At least one piece is needed, since its number is divided by below.
    int pieces = std::max(int(OffenseConstTBL::GetData(OffenseConst::DefaultBazierSectionCount)), 1);
    section.curveSectionList.resize(pieces);
    Vec3 from = section.startCurvePos;
    for (int piece = 0; piece < pieces; ++piece) {
        Vec3 to = section.CurvePoint(float(piece + 1) / pieces);
        section.totalDist += section.curveSectionList[piece] = glm::distance(from, to);
        from = to;
    }
}

const RunPathSection* RunnerAIRunPath::GetPath(runPathType type, MBaseType stdBase, MBaseType sectionStartBase) const {
    for (const RunPathSection& section : sections)
        if (section.type == type && section.stdBase == +stdBase && section.sectionStartBase == +sectionStartBase)
            return &section;
    return nullptr;
}

void RunnerAIRunPath::SetStartPos(Vec3 newPos, MBaseType startBase) {
    for (RunPathSection& section : sections) {
        // An unchanged start needs no rebuilding.
        if (!LeavesStartBase(section, startBase) || section.startPos == newPos) continue;
        section.startPos = newPos;
        Build_Path(section);
    }
}

void RunnerAIRunPath::ApplyAccelDist(Vec3 newPos, float distance, MBaseType startBase) {
    for (RunPathSection& section : sections) {
        if (!LeavesStartBase(section, startBase)) continue;
        // The table's distances are changed in the section itself, so a second call takes its
        // distance off what the first has left: 12 becomes 8, then 4.
        section.curveMin.dist = TowardZero(section.curveMin.dist, distance);
        section.curveMax.dist = TowardZero(section.curveMax.dist, distance);
        // The accelerating start takes the place of the straight part, and with both at 0
        // Build_Path begins the curve at the new start.
        section.linearMin.dist = section.linearMax.dist = 0;
        section.startPos = newPos;
        Build_Path(section);
    }
}
}  // namespace Tavo::Mechanism
