namespace Tidemark.Game;

/// <summary>Carries several animals in a sack on the hero's back.</summary>
public sealed class SackViewHandler : Component, IAnimalViewHandler
{
    private const float FillTime = 0.25f;               // seconds
    private const float Fullest = 0.99f;
    private const string FillingValue = "Value";

    [Authored] private PlayerAnimalCatcher _animalCatcher = null!;
    [Authored] private int _sackSpace = 4;
    [Authored] private CatchingType _typeStateHandler = CatchingType.AnimalSack;
    [Authored] private SceneObject _sackItself = null!;
    [Authored] private List<SackView> _chickens = [];               // one for each place in the sack
    [Authored] private Animator? _sackAnimator;

    private float _value;

    /// <summary>How full the sack is, for its animation.</summary>
    public float Value
    {
        get => _value;
        private set
        {
            _value = value;
            _sackAnimator?.SetFloat(FillingValue, value);
        }
    }

    private List<CoughtAnimal> Animals => _animalCatcher.CoughtAnimals;

    public bool IsAnimalCanBeCought(AnimalCatchTarget target) => target.CatchingType == _typeStateHandler && Animals.Count < _sackSpace;

    public void AddAnimalView(AnimalCatchTarget target)
    {
        Animals.Add(new CoughtAnimal(target.GetAnimalResourceType, target.FarmAnimal.Type, null));
        Refresh(Animals.Count - 1);
    }

    public void ResetView()
    {
        World.Tweens.Kill(this);
        _sackItself.SetActive(false);
    }

    public void RemoveCount(int count)
    {
        var before = Animals.Count;
        Animals.RemoveRange(0, Math.Min(count, before));
        Refresh(before);
    }

    protected override void OnCreated()
    {
        if (_chickens.Count != _sackSpace)
            Log.Error("Animals meshes in sack count is different from _sackSpace.Add to list or chacnge sackSpace");
        ResetView();
    }

    protected override void OnDestroyed() => World.Tweens.Kill(this);

    private void Refresh(int before)
    {
        World.Tweens.Kill(this);
        var (now, animals) = (Animals.Count, Animals);
        if (now == 0)
        {
            _animalCatcher.SetDefaultState();
            return;
        }
        _sackItself.SetActive(true);
        for (var i = 0; i < _chickens.Count; i++)
            _chickens[i].SetActive(i < now, i < now ? animals[i].ResourceType : ResourceType.None);
        Value = GetFilling(before);
        World.Tweens.To(() => Value, value => Value = value, GetFilling(now), FillTime).SetId(this);
    }

    private float GetFilling(int count) => Math.Clamp((float)count / _sackSpace, 0, Fullest);
}
