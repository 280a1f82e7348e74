using System.Numerics;

namespace Tidemark.Game;

public sealed class Vector2InputField(IConsoleContainerWidget layout) : MultipleValuesInputField<Vector2InputField, Vector2>(layout, "XY")
{
    public Vector2InputField() : this(ConsoleHorizontalLayout.Create()) { }
    public Vector2InputField(string title) : this(new ConsolePropertyLayout(title)) { }

    protected override float GetPart(Vector2 value, int index) => value[index];

    protected override Vector2 WithPart(Vector2 value, int index, float part)
    {
        value[index] = part;
        return value;
    }
}
