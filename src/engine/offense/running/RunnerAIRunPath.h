#pragma once
#include <vector>

#include "engine/offense/OffenseTables.h"

namespace Tavo::Mechanism {
// A row of RunPathTBL, laid out for one runner.
struct RunPathSection : RunPathData {
    Vec3 startCurvePos{0}, bezierCurvePos{0};
    float totalDist = 0;
    std::vector<float> curveSectionList;  // the lengths of the curve's pieces, by which he keeps his speed on it

    float linearDist() const { return glm::distance(startPos, startCurvePos); }
    Vec3 CurvePoint(float share) const;
    Vec3 PointAt(float distance) const;  // that many metres from the start
};

// One runner's speed, and his ways around the bases.
class RunnerAIRunPath {
public:
    float runSpeed = 0;

    // The blends lie between the rows' Min and Max.
    void Initialize(float curve, float line, float speed);
    // None where the table has no such row.
    const RunPathSection* GetPath(runPathType type, MBaseType stdBase, MBaseType sectionStartBase) const;
    float ReachTime(const RunPathSection& section) const { return section.totalDist / runSpeed; }

    // Both move the start of the way from his start base, for the rest of the match.
    void SetStartPos(Vec3 newPos, MBaseType startBase);
    void ApplyAccelDist(Vec3 newPos, float distance, MBaseType startBase);  // which he has behind him by then

private:
    void Build_Path(RunPathSection& section) const;

    float curveBlend = 0, linearBlend = 0;
    std::vector<RunPathSection> sections;
};
}  // namespace Tavo::Mechanism
