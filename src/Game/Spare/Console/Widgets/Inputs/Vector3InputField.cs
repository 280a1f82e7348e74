using System.Numerics;

namespace Tidemark.Game;

public sealed class Vector3InputField(IConsoleContainerWidget layout) : MultipleValuesInputField<Vector3InputField, Vector3>(layout, "XYZ")
{
    public Vector3InputField() : this(ConsoleHorizontalLayout.Create()) { }
    public Vector3InputField(string title) : this(new ConsolePropertyLayout(title)) { }

    protected override float GetPart(Vector3 value, int index) => value[index];

    protected override Vector3 WithPart(Vector3 value, int index, float part)
    {
        value[index] = part;
        return value;
    }
}
