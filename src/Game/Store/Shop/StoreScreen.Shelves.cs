namespace Tidemark.Game;

// The three shelves of the store: packs, offers, and tickets. The code calls the tickets special offers (SO).
public sealed partial class StoreScreen
{
    public void MoveBundlesToLeft() => MoveToBundle(_bundles.Index - 1);
    public void MoveBundlesToRight() => MoveToBundle(_bundles.Index + 1);
    public void MoveToBundle(int index) => _bundles.MoveTo(index);
    public void ScrollToBundle(int index, bool animated) => _bundles.ScrollTo(index, animated);
    public void UpdateBundleMoveButtons() => _bundles.UpdateMoveButtons();

    public void MoveOffersToLeft() => MoveToOffer(_offers.Index - 1);
    public void MoveOffersToRight() => MoveToOffer(_offers.Index + 1);
    public void MoveToOffer(int index) => _offers.MoveTo(index);
    public void ScrollToOffer(int index, bool animated) => _offers.ScrollTo(index, animated);
    public void UpdateOfferMoveButtons() => _offers.UpdateMoveButtons();

    public void MoveSOToLeft() => MoveToSO(_specialOffers.Index - 1);
    public void MoveSOToRight() => MoveToSO(_specialOffers.Index + 1);
    public void MoveToSO(int index) => _specialOffers.MoveTo(index);
    public void ScrollToSO(int index, bool animated) => _specialOffers.ScrollTo(index, animated);
    public void UpdateSOMoveButtons() => _specialOffers.UpdateMoveButtons();

    private void BindArrows()
    {
        _bundles.Left.OnClick += MoveBundlesToLeft;
        _bundles.Right.OnClick += MoveBundlesToRight;
        _offers.Left.OnClick += MoveOffersToLeft;
        _offers.Right.OnClick += MoveOffersToRight;
        _specialOffers.Left.OnClick += MoveSOToLeft;
        _specialOffers.Right.OnClick += MoveSOToRight;
    }
}
