#pragma once
#include "engine/resources/Asset.h"

namespace Engine {

// A text file as it is: .txt, .json or .csv.
class TextAsset final : public Asset {
public:
    static void Describe(Describer<TextAsset>& type) { type.Base<Asset>(); }

    explicit TextAsset(std::string text) : text(std::move(text)) {}
    const std::string& Text() const { return text; }

private:
    std::string text;
};

}  // namespace Engine
