using System.Numerics;

namespace Tidemark.Game;

/// <summary>A fish that leaps out of the water from time to time, each time somewhere else around its place.</summary>
public sealed class LeapingFish : Component
{
    private const float Steepest = 62;          // degrees at which the fish leaves the water

    [Authored] private Transform _fish = null!;
    [Authored] private MinMax _rest = new(3, 9);            // seconds
    [Authored] private float _range = 3;                    // metres
    [Authored] private float _height = 1.1f;
    [Authored] private float _length = 1.8f;
    [Authored] private float _time = 0.85f;

    protected override void OnEnabled()
    {
        _fish.SceneObject.SetActive(false);
        StartRoutine(Live());
    }

    private IEnumerator<Wait> Live()
    {
        while (true)
        {
            yield return Wait.Seconds(World.Random.Range(_rest));
            var place = World.Random.InCircle() * _range;
            var heading = World.Random.Range(0f, 360f);
            var (start, ahead) = (new Vector3(place.X, 0, place.Y), Vector3.Transform(Vector3.UnitZ, Vectors.Turn(0, heading, 0)));
            _fish.SceneObject.SetActive(true);
            Splash(start);
            for (var way = 0f; way < 1; way += World.Clock.DeltaTime / _time)
            {
                _fish.LocalPosition = start + ahead * (_length * way) + Vector3.UnitY * (_height * 4 * way * (1 - way));
                _fish.LocalRotation = Vectors.Turn(Steepest * (2 * way - 1), heading, 0);
                yield return Wait.Frame;
            }
            Splash(start + ahead * _length);
            _fish.SceneObject.SetActive(false);
        }
    }

    private void Splash(Vector3 place) => CustomVfx.Create(CustomVfxType.FxWaterSplash, Transform.TransformPoint(place));
}
