namespace Tidemark.Game;

/// <summary>Shows land beside a piece of a cave. The land itself belongs to the scene of the cave.</summary>
public sealed class CaveWings : Component
{
    private const float FirstPlace = 12;            // metres from the beginning of the cave to the first land beside it
    private const float Length = 14;                // metres from one land to the next

    [Authored] private bool _west;
    [Authored] private bool _east;

    public void Mirror() => (_west, _east) = (_east, _west);

    public void Raise()
    {
        var place = (int)MathF.Round((Transform.Position.Z - FirstPlace) / Length) + 1;
        if (_west)
            Raise($"Wings/W{place}");
        if (_east)
            Raise($"Wings/E{place}");
    }

    private void Raise(string name)
    {
        if (SceneObject.Scene?.Find(name) is not { } wing)
            return;
        wing.Find("Water")?.SetActive(false);
        wing.Find("Land")?.SetActive(true);
    }
}
