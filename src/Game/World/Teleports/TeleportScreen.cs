namespace Tidemark.Game;

/// <summary>A map of the level with the stones of its <see cref="Teleport"/>s. The result is the stone to which the player wants to be carried.</summary>
public sealed class TeleportScreen : PopupScreen<TeleportScreen, TeleportScreen.Parameters, TeleportScreen.Result>
{
    [Authored] private List<TeleportScreenMap> _maps = [];

    /// <param name="Level">The level whose map is shown.</param>
    /// <param name="Current">The stone at which the player stands.</param>
    public sealed record Parameters(string Level, string Current);

    public sealed record Result(string Selected);

    protected override float ClosingTime => 0.2f;

    public void Close() => Close(null);

    protected override void OnLoaded(Parameters parameters)
    {
        foreach (var map in _maps)
            map.Initialize(parameters, OnTeleportSelected);
        base.OnLoaded(parameters);
    }

    private void OnTeleportSelected(string id) => Close(new Result(id));
}
