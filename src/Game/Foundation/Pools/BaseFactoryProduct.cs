namespace Tidemark.Game;

/// <summary>An object that a factory hands out and takes back. A reused product keeps the values of its last use.</summary>
public abstract class BaseFactoryProduct : Component, IBaseFactoryProduct
{
    internal IProductOwner? Owner { get; set; }

    /// <summary>Returns the product to its factory.</summary>
    public virtual void Destroy()
    {
        World.Current.Tweens.Kill(this);
        Owner?.TakeBack(this);
        AnnounceReturn();
    }

    /// <summary>Returns the product to its factory after some seconds. This does not happen if the product is switched off in the meantime.</summary>
    public void DestroyWithDelay(float seconds)
    {
        if (SceneObject.IsActiveInHierarchy)
            StartRoutine(WaitAndDestroy(seconds));
        else
            Destroy();
    }

    public void Unload()
    {
        World.Current.Tweens.Kill(this);
        Owner?.Forget(this);
        AnnounceUnload();
    }

    private protected abstract void AnnounceReturn();
    private protected abstract void AnnounceUnload();

    private IEnumerator<Wait> WaitAndDestroy(float seconds)
    {
        yield return Wait.Seconds(seconds);
        Destroy();
    }
}
