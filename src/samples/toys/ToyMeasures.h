#pragma once

namespace Engine {
class Mesh;
}

namespace Tambrel {

// What a toy's model says about grinding it. The program `measure` writes these into the toys' data.
//
// They come from grinding the model just as the automatic controls do: it spins and leans over further and further, and
// the wheel takes away what reaches it.
struct ToyMeasures {
    // What the progress counts until the wheel first touches something below the line: whoever lets go then did it
    // right.
    float volumeToCut = 0;
    float safeAngle = 0;  // degrees of leaning at which the wheel begins to eat into the toy there, not just a leaf

    // Below the line: how much there is, and how much of it is gone at the steepest lean. That is about half a second
    // later: the toy is spoiled, but one can still see what it was.
    float volumeToSave = 0;
    float volumeLostAtLimit = 0;
    float angleLimit = 0;

    // What counts as losing all of it. Whoever tilts the toy by hand eats into one side only; and whoever never lets go
    // keeps half, so that a moment too long is a pity and no disaster.
    float ManualVolumeToSave() const { return volumeToSave * 0.15f; }
    float AutomaticVolumeToSave() const { return volumeLostAtLimit / 0.5f; }

    // `lineHeightRatio` is the share of the height that lies above the line; the tip reaches `inset` into the wheel.
    static ToyMeasures Of(const Engine::Mesh& mesh, float lineHeightRatio, float inset);
};

}  // namespace Tambrel
