using System.Runtime.CompilerServices;

namespace Tidemark.Engine;

/// <summary>A component's index in each of the three <see cref="StepList"/>s; -1 for a list that it is not in.</summary>
[InlineArray(3)]
internal struct StepSlots
{
    private int _first;

    public static StepSlots None
    {
        get
        {
            var slots = default(StepSlots);
            slots[0] = slots[1] = slots[2] = -1;
            return slots;
        }
    }
}
