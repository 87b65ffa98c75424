#pragma once
#include "engine/describe/Class.h"
#include "engine/json/JsonForward.h"

#include <functional>
#include <memory>
#include <string>
#include <utility>
#include <vector>

namespace Engine {

class Asset;

// Reads described values from JSON, and from YAML that was turned into it: the one place that knows how each kind of
// field is written. What can't be read keeps its value and leaves a problem behind, so one look at a file finds
// everything that is wrong with it.
//
//     numbers, texts     5, 0.5, "text"; a number written as text will do
//     enumerations       by name, or by number; several joined as [iOS, Google]
//     vectors            [0, 1, 2], {x: 0, y: 1, z: 2}, or one number for all axes
//     rotations          three angles in degrees, as [0, 90, 0]; or the four numbers x, y, z, w
//     colours            "#RRGGBB", "#RRGGBBAA", a name, [r, g, b, a] or {r: 1, g: 0.5, b: 0, a: 1}
//     curves             a number that stays; {ease: InOut, from: [0, 1], to: [0.5, 3]} from a time and value to
//                        another (0, 0 and 1, 1 unless given); or keys: [[0, 1], [0.5, 3]] for straight lines,
//                        [[0, 1, 0, 2], [0.5, 3, 0, 0]] with the slopes before and after each key
//     gradients          [[0, red], [1, "#00FF0080"]]; or {colours: [[0, red]], alphas: [[0, 1], [1, 0]], mode: Fixed}
//     assets             by path, "Textures/Ui/Panel"; or written out: {class: CoinsReward, amount: 5}
//     any enumeration    GrinderSkinType.Brown
class ValueReader {
public:
    struct Problem {
        std::string field;  // "steps[2].seconds"
        std::string message;
    };

    // Content names only what exists; data from elsewhere may be newer than the game.
    bool reportsUnknownMembers = false;

    // Lets a Ref point to what the file means and returns what is wrong, or nothing.
    using ReferenceReader = std::function<std::string(const ValueType& type, void* reference, const Json& json)>;
    ReferenceReader readReference;

    // Asked first about every value, for callers that give some types a form of their own; true when it has read it.
    std::function<bool(const ValueType& type, void* value, const Json& json)> readOwnForm;

    // See FillFromJsonText for the rules. The class's own hook runs last.
    void ReadFields(const Class& type, void* object, const Json& members);
    // False when nothing was read because of a problem.
    bool ReadValue(const ValueType& type, void* value, const Json& json);
    // An asset that is written out here; null after a problem.
    std::shared_ptr<Asset> ReadAsset(const Class& wanted, const Json& members);

    std::vector<Problem> TakeProblems() { return std::exchange(problems, {}); }
    void ThrowProblems();  // all of them as one FormatError, when there are any

private:
    class Inside;

    bool Fail(std::string message);
    bool FailFor(const Json& json, std::string_view wanted);
    bool FailForAsset(const ValueType& type, const std::string& path);
    bool ReadInteger(const ValueType& type, void* value, const Json& json);
    bool ReadReal(const ValueType& type, void* value, const Json& json);
    bool ReadText(std::string& value, const Json& json);
    bool ReadEnumeration(const Enumeration& kind, int64_t& number, const Json& json);
    bool ReadAnyEnumeration(AnyEnum& value, const Json& json);
    bool ReadVector(const ValueType& type, void* value, const Json& json);
    bool ReadColour(Colour& value, const Json& json);
    bool ReadCurve(Curve& value, const Json& json);
    bool ReadGradient(Gradient& value, const Json& json);
    bool ReadAssetReference(const ValueType& type, void* value, const Json& json);
    bool ReadList(const ValueType& type, void* value, const Json& json);
    bool ReadDictionary(const ValueType& type, void* value, const Json& json);

    std::string place;
    std::vector<Problem> problems;
};

}  // namespace Engine
