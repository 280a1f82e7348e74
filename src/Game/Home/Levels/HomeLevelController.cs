namespace Tidemark.Game;

/// <summary>Shows on the island how far the home has grown.</summary>
public sealed class HomeLevelController : Component
{
    private const float HideTime = 0.15f;                   // seconds
    private const float ShowTime = 0.5f;                    // seconds

    [Authored(IsMain = true)] private List<SceneObject> _upgradePartsObjects = [];
    [Authored(Names = typeof(EffectNames))] private CustomVfxType _vfxOnUpgrade = CustomVfxType.None;

    private int _upgradeLevel;

    public bool CanBeUpgraded => _upgradeLevel < _upgradePartsObjects.Count - 1;

    public void Upgrade()
    {
        if (!CanBeUpgraded)
            return;
        GameSaveData.Current.HomeLevel = ++_upgradeLevel;
        ShowAnimated();
    }

    public void ResetUpgrage()
    {
        GameSaveData.Current.HomeLevel = _upgradeLevel = 0;
        Show();
    }

    public void ShowVfx()
    {
        if (_vfxOnUpgrade != CustomVfxType.None)
            CustomVfx.Create(_vfxOnUpgrade, Transform.Position);
    }

    protected override void OnEnabled()
    {
        _upgradeLevel = Math.Clamp(GameSaveData.Current.HomeLevel, 0, _upgradePartsObjects.Count - 1);
        Show();
    }

    protected override void OnDisabled() => World.Tweens.Kill(this);

    private void Show()
    {
        World.Tweens.Kill(this);
        for (var i = 0; i < _upgradePartsObjects.Count; i++)
        {
            _upgradePartsObjects[i].SetActive(i == _upgradeLevel);
            _upgradePartsObjects[i].Transform.LocalScale = System.Numerics.Vector3.One;
        }
    }

    private void ShowAnimated()
    {
        World.Tweens.Kill(this);
        var (next, sequence) = (_upgradePartsObjects[_upgradeLevel], World.Tweens.Sequence());
        next.SetActive(true);
        next.Transform.LocalScale = System.Numerics.Vector3.Zero;
        foreach (var old in Enumerable.Reverse(_upgradePartsObjects).Where(part => part != next && part.IsActive))
            sequence.Append(old.Transform.ScaleTo(0, HideTime).SetEase(Ease.OutCubic)).AppendCallback(() => old.SetActive(false));
        sequence.AppendCallback(ShowVfx).Append(next.Transform.ScaleTo(1, ShowTime).SetEase(Ease.OutBack)).SetId(this);
    }
}
