namespace Tidemark.Game;

/// <summary>Whoever has climbed out of a place lies down again as soon as its lid is paid.</summary>
public sealed class GraveRest : Component
{
    [Authored] private LimitedResourceReceiver _resourceReceiver = null!;
    [Authored] private AIEnemySpawnPoint _place = null!;

    protected override void OnCreated() => _resourceReceiver.Full += LieDown;

    private void LieDown()
    {
        if (_place.Enemy is not { IsAlive: true } sleeper)
            return;
        CustomVfx.Create(CustomVfxType.FxFirePoof, sleeper.Transform.Position);
        sleeper.Destroy();
    }
}
