using System.Numerics;

namespace Tidemark.Game;

/// <summary>Clouds over a level that give way where the hero walks. What he has seen stays free on later visits.</summary>
public sealed partial class FogOfWar : Component
{
    private const float LeastStep = 0.1f;                       // metres; a shorter way shows nothing new

    private static readonly PropertyId Aspect = "_Aspect";
    private static readonly PropertyId Projection = "_Projection";
    private static readonly PropertyId Place = "_Position";
    private static readonly PropertyId Reach = "_Radius";
    private static readonly PropertyId Drift = "_Drift";

    [Authored] private Picture _renderer = null!;               // the clouds; they lie over exactly the ground that the mask shows
    [Authored] private Material _material = null!;              // clears the mask around a place
    [Authored] private Material _blur = null!;
    [Authored] private float _radius = 1;                       // metres

    private Material _fogMaterial = null!;
    private Material _blurMaterial = null!;
    private Vector3 _size;
    private Vector3 _min;
    private float _aspect = 1;
    private (Vector3 Place, float Radius) _shown = (new Vector3(float.NaN), 0);

    protected override void OnEnabled()
    {
        var settings = GameSettings.Instance;
        if (!settings.FogOfWar)
        {
            World.Destroy(SceneObject);
            return;
        }
        _radius = settings.FogOfWarPlayerRadius;
        Measure();
        CreateTextures();
    }

    protected override void OnStarted()
    {
        if (_fogTexture is null)
            return;
        StartRoutine(Clear());
        StorageService.Instance.AutoSaveStarted += SaveInBackground;
    }

    protected override void OnDisabled()
    {
        StorageService.Instance.AutoSaveStarted -= SaveInBackground;
        SaveToFile();
        DestroyTextures();
    }

    protected override void OnApplicationPause(bool paused)
    {
        if (paused)
            SaveToFile();
    }

    private static AIEnemy? FindBoss()
    {
        var enemies = Enemy.ActiveEnemies;
        for (var i = 0; i < enemies.Count; i++)
        {
            if (enemies[i].GetComponent<AIEnemy>() is { IsBoss: true } boss)
                return boss;
        }
        return null;
    }

    private void Measure()
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        _renderer.Box.GetCorners(corners);
        var (low, high) = (corners[0], corners[0]);
        foreach (var corner in corners)
            (low, high) = (Vector3.Min(low, corner), Vector3.Max(high, corner));
        (_min, _size) = (low, high - low);
        _aspect = _size.X / _size.Z;
    }

    private IEnumerator<Wait> Clear()
    {
        if (!LoadFromFile())
            Cover();
        (_fogMaterial, _blurMaterial) = (_material.Copy(), _blur.Copy());
        yield return Location.WaitForSpawnPlayer;
        _fogMaterial.Set(Aspect, _aspect);
        _fogMaterial.Set(Projection, Vector3.Dot(GameplayCamera.Instance?.Transform.Forward ?? -Vector3.UnitY, -Vector3.UnitY));
        for (AIEnemy? boss = null; ;)
        {
            boss ??= FindBoss();
            if (boss.IsAlive() && boss.Triggered)
                break;
            // Clouds also give way at a place that the camera shows.
            if (GameplayCamera.Instance?.ShownPlace is { IsDestroyed: false } shown)
                Reveal(shown.Position);
            else if (Location.Instance?.PlayerCharacter is { } hero)
                Reveal(PlayerBoat.Instance is { Active: true } boat ? boat.Position : hero.Transform.Position);
            _renderer.Material?.Set(Drift, (float)World.Clock.Time);
            yield return Wait.Frame;
        }
        SceneObject.SetActive(false);
    }

    private void Reveal(Vector3 place)
    {
        // A hero who stands higher sees further.
        var radius = _radius + MathF.Max(0, place.Y);
        if (Vector3.Distance(place, _shown.Place) < LeastStep && radius == _shown.Radius)
            return;
        _shown = (place, radius);
        _fogMaterial.Set(Place, new Vector4(1 - (place.X - _min.X) / _size.X, 1 - (place.Z - _min.Z) / _size.Z, 0, 0));
        _fogMaterial.Set(Reach, radius / _size.X);
        Draw();
    }
}
