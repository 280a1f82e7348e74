using System.Numerics;

namespace Tidemark.Game;

/// <summary>Basalt that fills a room or bars a way. Its columns sink when the player has paid for that.</summary>
public sealed class RockFall : Component
{
    private const float RunTime = 0.9f;             // seconds until the last column begins to sink
    private const float SinkTime = 0.6f;            // seconds
    private const float Depth = 5.6f;               // metres
    private const int DustPuffs = 4;

    [Authored] private LimitedResourceReceiver _resourceReceiver = null!;
    [Authored] private ParticleSystem? _dust;

    private Model? _rock;

    // Listens even while switched off, as the sunken rock has to come back if the purchase is undone.
    protected override void OnCreated()
    {
        _resourceReceiver.Full += Fall;
        _resourceReceiver.Empty += Stand;
    }

    protected override void OnEnabled()
    {
        if (_resourceReceiver is { IsFull: true, JustPurchased: false })
            SceneObject.SetActive(false);
    }

    protected override void OnDestroyed()
    {
        _resourceReceiver.Full -= Fall;
        _resourceReceiver.Empty -= Stand;
    }

    private void Fall() => StartRoutine(FallRoutine());

    private void Stand()
    {
        foreach (var column in Transform.Children)
            World.Tweens.Kill(column);
        SceneObject.SetActive(true);
    }

    private IEnumerator<Wait> FallRoutine()
    {
        _rock ??= GetComponent<Model>()!;
        var columns = FindColumns(_rock);
        yield return Wait.Frame;                    // the columns get their places only when the model is drawn
        var pad = _resourceReceiver.Transform.Position;
        var farthest = columns.Max(column => Vector3.Distance(column.Position, pad));
        FeedbacksLibrary.Instance?.DoorOpen.Play();
        foreach (var column in columns)
        {
            var place = column.Position;
            column.LocalMoveTo(column.LocalPosition - Depth * Vector3.UnitY, SinkTime)
                .SetDelay(RunTime * Vector3.Distance(place, pad) / farthest)
                .SetEase(Ease.InQuad)
                .OnCompleted(() => Dust(place));
        }
        yield return Wait.Seconds(RunTime + SinkTime);
        SceneObject.SetActive(false);
    }

    private List<Transform> FindColumns(Model rock)
    {
        var columns = new List<Transform>();
        foreach (var joint in rock.Mesh?.Joints.Skip(1) ?? [])
            columns.Add((SceneObject.Find(joint.Name) ?? World.CreateObject(joint.Name, Transform)).Transform);
        return columns;
    }

    private void Dust(Vector3 place)
    {
        if (_dust is null)
            return;
        _dust.Transform.Position = place with { Y = 0.2f };
        _dust.Emit(DustPuffs);
    }
}
