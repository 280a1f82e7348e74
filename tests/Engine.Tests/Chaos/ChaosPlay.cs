using System.Numerics;

namespace Tidemark.Engine.Tests.Chaos;

/// <summary>A small world in which chance does all that a game may do, also in the middle of callbacks.</summary>
public sealed class ChaosPlay : IDisposable
{
    private const int Crowd = 120;
    private const int Depth = 2;

    private static readonly Type[] Things =
        [typeof(Meddler), typeof(BoxCollider), typeof(SphereCollider), typeof(CapsuleCollider), typeof(RigidBody), typeof(NavAgent), typeof(NavObstacle), typeof(AudioSource)];

    private static readonly Type[] Widgets =
        [typeof(Meddler), typeof(Image), typeof(Text), typeof(Button), typeof(Group), typeof(ClipArea), typeof(LayoutItem), typeof(KeepAspect), typeof(Canvas)];

    private static readonly Type[] Layouts = [typeof(Row), typeof(Column), typeof(Grid), typeof(Blocks)];

    private readonly Random _chance;
    private readonly HeadlessWindow _window = new();
    private readonly World _world;
    private readonly Action<SceneObject>[] _deeds;
    private Scene? _guest;
    private int _depth;

    public ChaosPlay(int seed)
    {
        _chance = new Random(seed);
        var content = new ContentLibrary(typeof(Meddler).Assembly);
        content.AddText("Man.model.yaml", "parts: [{ joint: body, box: 1, parts: [{ joint: head, at: 0 1 0, box: 1 }] }]");
        content.AddText("Man.animation.yaml", "clips: { idle: {}, walk: { length: 0.2 } }\nstates: { Idle: { clip: idle, to: { Walk: Walk } }, Walk: { clip: walk, next: Idle, stays: true } }");
        content.AddText("Torch.effect.yaml", "rate: 60\nloops: true\nlife: 0.2..0.5\nspeed: 1");
        content.AddText("Man.prefab.yaml", "Model: Man\nAnimator: Man\nMeddler:\nRigidBody:\nNavAgent:\nCapsuleCollider:\n/head: { ParticleSystem: { effect: Torch, playsOnEnable: true } }");
        content.AddText("Guest.scene.yaml", "/Guest: { Meddler, /Area: { Meddler, SphereCollider: { isTrigger: true } } }");
        content.AddText("Home.scene.yaml", "/Home: { NavSurface, /Floor: { BoxCollider: { size: 30 1 30 }, position: 0 -0.5 0 } }\n/Screen: { Canvas, /Panel: { Column, Meddler } }");
        _world = new World(content, new DateTime(2030, 1, 1), new Platform { Window = _window }) { ThrowsErrors = true };
        _world.State<Meddler.Chance>().Play = this;
        _world.LoadScene("Home");
        _deeds =
        [
            thing => thing.SetActive(!thing.IsActive),
            Blink, Toggle, Destroy, Create, Create, Add, Add, Add, Adopt, Copy, Tween,
            thing => thing.Transform.Position = Place(5),
            thing => thing.Transform.LocalScale = Place(2),
            thing => _world.Tweens.Kill(thing.Transform, complete: Happens(2)),
            thing => thing.GetComponent<Meddler>()?.StartRoutine(thing.GetComponent<Meddler>()!.Wander()),
            thing => thing.GetComponent<NavAgent>()?.SetDestination(Place(12)),
            thing => thing.GetComponent<NavAgent>()?.Move(Place(0.2f)),
            thing => thing.GetComponent<Animator>()?.SetTrigger("Walk"),
            _ => _world.Instantiate(_world.Content.FindPrefab("Man")!),
            _ => _window.Size = new Vector2(_chance.Next(1, 2000), _chance.Next(1, 2000)),
            _ => _world.Input.PressPointer(1, Pixel()),
            _ => _world.Input.MovePointer(1, Pixel()),
            _ => _world.Input.ReleasePointer(1, Pixel()),
            _ => ReceiveGuest(), _ => Hold(),
        ];
    }

    public void Run(int ticks)
    {
        for (; ticks > 0; ticks--)
        {
            Meddle();
            Meddle();
            _world.Tick();
        }
    }

    /// <summary>Does something when chance wants it, so that one deed may lead to the next but not to endless ones.</summary>
    public void MeddleSometimes()
    {
        if (_depth < Depth && Happens(12))
            Meddle();
    }

    public string Describe()
    {
        var all = _world.FindAll<Transform>(includeInactive: true);
        return FormattableString.Invariant($"{all.Count} {all.Aggregate(Vector3.Zero, (sum, place) => sum + place.Position)} {_chance.Next()}");
    }

    public void Dispose()
    {
        _world.State<Meddler.Chance>().Play = null;
        _world.Dispose();
    }

    private void Meddle()
    {
        _depth++;
        try
        {
            _deeds[_chance.Next(_deeds.Length)](Any());
        }
        catch (Exception error) when (error is ObjectDisposedException || (error is InvalidOperationException && error.Message.Contains("cannot stand below itself", StringComparison.Ordinal)))
        {
            // What cannot be done is refused, and nothing else happens.
        }
        finally
        {
            _depth--;
        }
    }

    private bool Happens(int once) => _chance.Next(once) == 0;
    private Vector2 Pixel() => new(_chance.Next((int)_window.Size.X), _chance.Next((int)_window.Size.Y));
    private Vector3 Place(float reach) => new Vector3(_chance.NextSingle() - 0.5f, _chance.NextSingle() / 2, _chance.NextSingle() - 0.5f) * 2 * reach;
    private int Count() => _world.FindAll<Transform>(includeInactive: true).Count;

    private SceneObject Any()
    {
        var all = _world.FindAll<Transform>(includeInactive: true);
        return all.Count > 0 ? all[_chance.Next(all.Count)].SceneObject : _world.CreateObject("First");
    }

    /// <summary>A parent of the same sort, as widgets stand among widgets.</summary>
    private Transform? AnyParent(SceneObject child) => Any() is var parent && !Happens(4) && parent.TryGetComponent<Box>(out _) == child.TryGetComponent<Box>(out _) ? parent.Transform : null;

    private static void Blink(SceneObject thing)
    {
        thing.SetActive(false);
        thing.SetActive(true);
    }

    private void Toggle(SceneObject thing)
    {
        if (thing.GetComponent<Meddler>() is { } meddler)
            meddler.Enabled = !meddler.Enabled;
        if (thing.GetComponent<Collider>() is { } collider)
            collider.Enabled = !collider.Enabled;
    }

    private void Destroy(SceneObject thing)
    {
        if (Happens(2) && thing.GetComponent<Meddler>() is { } meddler)
            _world.Destroy(meddler);
        else if (Count() > Crowd / 4)
            _world.Destroy(thing);
    }

    private void Create(SceneObject parent)
    {
        if (Count() > Crowd)
            return;
        var created = _world.CreateObject("Thing", Happens(3) ? null : parent.Transform);
        (created.Layer, created.Transform.LocalPosition) = (_chance.Next(Layers.Names.Count), Place(4));
        Add(created);
    }

    private void Add(SceneObject thing)
    {
        var isWidget = thing.TryGetComponent<Box>(out _);
        var kinds = !isWidget ? Things : thing.TryGetComponent<LayoutGroup>(out _) || !Happens(3) ? Widgets : Layouts;
        var kind = kinds[_chance.Next(kinds.Length)];
        if (kind != typeof(Meddler) && thing.GetComponentsInChildren<Component>(includeInactive: true).Exists(component => component.SceneObject == thing && component.GetType() == kind))
            return;
        var added = thing.AddComponent(kind);
        if (added is Collider collider)
            collider.IsTrigger = Happens(2);
        if (added is RigidBody body)
            body.IsKinematic = Happens(2);
    }

    private void Adopt(SceneObject child) => child.Transform.SetParent(AnyParent(child), keepWorldPlacement: Happens(2));

    private void Copy(SceneObject original)
    {
        if (Count() < Crowd)
            _world.Instantiate(original, AnyParent(original));
    }

    private void Tween(SceneObject thing)
    {
        var (place, seconds) = (thing.Transform, _chance.NextSingle() / 2);
        var tween = Happens(2) ? place.LocalMoveTo(Place(3), seconds) : _world.Tweens.Sequence().Append(place.ScaleTo(1, seconds)).AppendCallback(MeddleSometimes);
        tween.SetLoops(_chance.Next(-1, 3)).SetTarget(place).OnUpdated(MeddleSometimes).OnCompleted(MeddleSometimes);
    }

    private void ReceiveGuest()
    {
        if (_guest is not null)
            _ = _world.UnloadSceneAsync(_guest);
        _guest = _guest is null ? _world.LoadScene("Guest") : null;
    }

    private void Hold()
    {
        if (_world.Clock.IsPaused)
            _world.Clock.Resume(this);
        else
            _world.Clock.Pause(this);
    }
}
